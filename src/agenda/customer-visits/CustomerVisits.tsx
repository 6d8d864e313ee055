import Typography from '@mui/material/Typography';
import { type ReactNode, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../controls/breakpoints';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useToday } from '../../core/page/useClock';
import type { VisitRecord } from '../../core/records/visit';
import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import { NoneText } from '../../customers/activities/compact/CompactSection';
import { EventList } from '../list/EventList';
import { nextPlannedVisit } from './nextPlannedVisit';

type VisitsProps = ActivityCardsProps<VisitRecord>;

function CustomerVisits({ records, host }: VisitsProps) {
  const isTablet = useIsTablet();
  return (
    <EventList
      visitList={records}
      displayYear
      displayMode={isTablet && !host.isCompact ? 'row' : 'column'}
      testIdPrefix="customer-event-list-"
    />
  );
}

/** The page with all visits of a customer. Has no padding on a compact sheet, which brings its own. */
export const VisitsPage = (props: VisitsProps) => (
  <div style={{ padding: props.host.isCompact ? 0 : '0 0.5rem 0.25rem' }}>
    <CustomerVisits {...props} />
  </div>
);

/** Shows the customer's next visit on his overview. */
export function NextVisitSummary({ none, ...props }: VisitsProps & { none?: ReactNode }) {
  const { t } = useTranslation();
  const next = nextPlannedVisit(props.records, useToday());
  const records = useMemo(() => (next ? [next] : []), [next]);
  return (
    <div data-testid="next-visit">
      <Typography variant="body2" sx={{ color: 'var(--text-tertiary)' }}>
        {t('next-visit')}
      </Typography>
      {next ? (
        <CustomerVisits {...props} records={records} />
      ) : (
        (none ?? <EmptyState icone={ResourceKind.Visit} label={t('no_visit_scheduled')} isSmall />)
      )}
    </div>
  );
}

export function CompactNextVisitSummary(props: ActivityCardsProps<VisitRecord>) {
  const { t } = useTranslation();
  return <NextVisitSummary {...props} none={<NoneText text={t('no_visit_scheduled')} />} />;
}
