import { useTranslation } from 'react-i18next';
import { AddLinkButton } from '../../controls/AddLinkButton';
import type { Identified } from '../../core/lists/recordLists';
import { ActivityRecords } from './ActivityRecords';
import type { ActivityKind, ActivityProps } from './activityKind';
import { OverviewSection } from './OverviewSection';
import type { ActivityList } from './useActivities';
import { useActivityCreation } from './useActivityCreation';

interface ActivitySectionProps {
  kind: ActivityKind;
  state: ActivityList;
  screen: ActivityProps<Identified>;
  retry: () => unknown;
  showAll: () => void;
}

const pill = { marginTop: '0.5rem', border: '1px solid var(--btn-border-color)', borderRadius: 22 };

/** The newest records of one kind on an overview, with the way to all of them and to a new one. */
export function ActivitySection({ kind, state, screen, retry, showAll }: ActivitySectionProps) {
  const { t } = useTranslation();
  const creation = useActivityCreation(kind, screen);
  const records = state.list?.resource ?? [];
  return (
    <OverviewSection kind={kind.kind} title={kind.texts.title} caption={kind.texts.caption} showAll={showAll}>
      <ActivityRecords kind={kind} state={state} retry={retry} count={records.length} isOnOverview>
        <kind.Cards {...screen} records={records} displayCount={2} />
      </ActivityRecords>
      {creation && (
        <AddLinkButton
          title={t(creation.text)}
          disabled={!creation.isAllowed}
          onClick={creation.start}
          noMargin
          style={pill}
        />
      )}
      {creation?.dialog}
    </OverviewSection>
  );
}
