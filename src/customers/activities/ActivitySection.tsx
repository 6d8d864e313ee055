import { ActivityRecords } from './ActivityRecords';
import { AddActivityButton } from './AddActivityButton';
import type { ActivityKind } from './activityKind';
import { OverviewSection } from './OverviewSection';
import type { Activities } from './useActivities';

/** The newest records of one kind on an overview, with the way to all of them and to a new one. */
export function ActivitySection({ activities, kind }: { activities: Activities; kind: ActivityKind }) {
  const { title, caption, visitCaption = caption, page } = kind.texts;
  const props = activities.propsOf(kind);
  const { visit } = props.host;
  const records = props.list.resource;
  return (
    <OverviewSection
      kind={kind.kind}
      title={title}
      caption={visit ? visitCaption : caption}
      count={visit && activities.countOf(kind)}
      showAll={page ? () => activities.open(kind.name) : undefined}
    >
      <ActivityRecords activities={activities} kind={kind} count={records.length} isOnOverview>
        <kind.Cards {...props} records={records} displayCount={kind.displayCount ?? 2} />
      </ActivityRecords>
      <AddActivityButton activities={activities} kind={kind} />
    </OverviewSection>
  );
}
