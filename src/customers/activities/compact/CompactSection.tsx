import Typography from '@mui/material/Typography';
import { type CSSProperties, useCallback } from 'react';
import { useTranslation } from 'react-i18next';
import { RecordKindIcon } from '../../../controls/pictures/RecordKindIcon';
import { lookOf } from '../../../controls/pictures/recordKinds';
import { SectionAccordion } from '../../../controls/sections/CollapsibleSection';
import { ActivityRecords } from '../ActivityRecords';
import type { ActivityKind } from '../activityKind';
import type { Activities } from '../useActivities';

/** The text of a section without records. */
export const NoneText = ({ text }: { text: string }) => (
  <Typography sx={{ padding: '0.25rem 0', color: 'var(--text-tertiary)' }}>{text}</Typography>
);

/** A section with the newest records of one kind. Its header folds it and leads to the full list. */
export function CompactSection({ activities, kind }: { activities: Activities; kind: ActivityKind }) {
  const { t } = useTranslation();
  const { title, page } = kind.texts;
  const props = activities.propsOf(kind);
  const records = props.list.resource;
  const none = <NoneText text={t(lookOf(kind.kind).noneText)} />;
  const Icon = useCallback(
    (icon: { style?: CSSProperties }) => <RecordKindIcon kind={kind.kind} {...icon} />,
    [kind.kind],
  );
  return (
    <section aria-label={t(title)} style={{ borderTop: '1px solid var(--divider)' }}>
      <SectionAccordion
        title={t(title)}
        Icon={Icon}
        count={activities.countOf(kind)}
        onClickShowMore={page ? () => activities.open(kind.name) : undefined}
        headerStyle={{ minHeight: 52, margin: '0 -0.5rem 0 -0.375rem', fontSize: '0.875rem' }}
        bodyStyle={{ paddingBottom: '0.75rem' }}
      >
        <div data-testid={page}>
          <ActivityRecords activities={activities} kind={kind} count={records.length} empty={none} isOnOverview>
            <kind.Cards {...props} records={records} displayCount={kind.displayCount ?? 2} />
          </ActivityRecords>
        </div>
      </SectionAccordion>
    </section>
  );
}
