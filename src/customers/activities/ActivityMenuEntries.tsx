import { useTranslation } from 'react-i18next';
import { MenuEntry } from '../../controls/lists/MenuEntry';
import type { Activities } from './useActivities';

interface ActivityMenuEntriesProps {
  activities: Activities;
  /** The `run` that `MoreActionsButton` passes to its children. */
  run: (action: () => void) => () => void;
}

/** The entries that a screen's kinds of activity add to the end of its menu. */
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
