import { memo } from 'react';
import { ActivityRecords } from './ActivityRecords';
import { AddActivityButton } from './AddActivityButton';
import type { ActivityKind } from './activityKind';
import { OverviewSection } from './OverviewSection';
import type { Activities } from './useActivities';

interface ActivitySectionProps {
  activities: Activities;
  kind: ActivityKind;
}

/** Lets a section re-render only when its own list changes, because a dozen lists arrive one by one. */
const showsTheSame = (old: ActivitySectionProps, { activities, kind }: ActivitySectionProps) =>
  old.kind === kind &&
  old.activities.host === activities.host &&
  old.activities.listOf(kind.name) === activities.listOf(kind.name);

/** A section of an overview: the newest records of one kind, with buttons to show all of them and to add one. */
export const ActivitySection = memo(({ activities, kind }: ActivitySectionProps) => {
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
}, showsTheSame);
