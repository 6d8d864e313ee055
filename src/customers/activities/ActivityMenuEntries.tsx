import { useTranslation } from 'react-i18next';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import type { Activities } from './useActivities';

interface ActivityMenuEntriesProps {
  activities: Activities;
  /** That of `MoreActionsButton`. */
  run: (action: () => void) => () => void;
}

/** What the kinds of a screen add to the end of its menu. */
export function ActivityMenuEntries({ activities: { kinds, wholeList, host }, run }: ActivityMenuEntriesProps) {
  const { t } = useTranslation();
  const entries = kinds.flatMap(({ name, menuEntry }) => (menuEntry ? [{ name, entry: menuEntry }] : []));
  return entries.map(({ name, entry }, place) => (
    <MenuEntry
      key={name}
      icon={<entry.Icon />}
      text={t(entry.text)}
      onClick={run(() => entry.run(() => wholeList(name), host))}
      $divider={place < entries.length - 1}
    />
  ));
}
