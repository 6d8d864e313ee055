import type { Identified } from '../../core/lists/recordLists';
import { ActivityRecords } from './ActivityRecords';
import { AddActivityButton } from './AddActivityButton';
import type { ActivityKind, ActivityProps } from './activityKind';
import { OverviewSection } from './OverviewSection';
import type { ActivityList } from './useActivities';

interface ActivitySectionProps {
  kind: ActivityKind;
  state: ActivityList;
  screen: ActivityProps<Identified>;
  retry: () => unknown;
  showAll: () => void;
}

/** The newest records of one kind on an overview, with the way to all of them and to a new one. */
export function ActivitySection({ kind, state, screen, retry, showAll }: ActivitySectionProps) {
  const records = screen.list.resource;
  return (
    <OverviewSection kind={kind.kind} title={kind.texts.title} caption={kind.texts.caption} showAll={showAll}>
      <ActivityRecords kind={kind} state={state} retry={retry} count={records.length} isOnOverview>
        <kind.Cards {...screen} records={records} displayCount={2} />
      </ActivityRecords>
      {kind.creation && <AddActivityButton creation={kind.creation} screen={screen} />}
    </OverviewSection>
  );
}
