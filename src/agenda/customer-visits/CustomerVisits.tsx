import Typography from '@mui/material/Typography';
import { type ReactNode, useMemo } from 'react';
import { useTranslation } from 'react-i18next';
import { useIsTablet } from '../../controls/breakpoints';
import { EmptyState } from '../../controls/lists/EmptyState';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { withoutRecord, withRecordReplaced } from '../../core/lists/recordLists';
import type { VisitRecord } from '../../core/records/visit';
import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import { NoneText } from '../../customers/activities/compact/CompactSection';
import type { NoteRecord } from '../../customers/notes/noteRequests';
import { withoutReportOf, withReportOf } from '../../customers/notes/visitNotes';
import { eventKey, isTask } from '../events/agendaEvent';
import { isBeingSaved, useVisitChanges } from '../events/eventChanges';
import { orderAfterChange } from '../events/eventHistory';
import { EventList } from '../list/EventList';
import { nextPlannedVisit } from './nextPlannedVisit';

type VisitsProps = ActivityCardsProps<VisitRecord>;

/** Gives what shows a changed visit in the screen's visits and notes. A report that was still on its way gets there too. */
function useChangedVisits({ host, changeList, changeListOf }: VisitsProps) {
  const changed = (visit: VisitRecord) => {
    changeList((list) => withRecordReplaced(list, visit, orderAfterChange));
    changeListOf<NoteRecord>('notes', (notes) => withReportOf(notes, visit));
  };
  useVisitChanges(
    (visit) => String(visit['cmr-uid']) === host.cmrUid && !isBeingSaved(eventKey(visit)) && changed(visit),
  );
  return changed;
}

/** A customer's visits. What their pop-ups change, the screen's visits and notes learn too. */
function CustomerVisits(props: VisitsProps) {
  const { records, host, changeList, changeListOf } = props;
  const isTablet = useIsTablet();
  const changed = useChangedVisits(props);
  const deleted = (visit: VisitRecord) => {
    changeList((list) => withoutRecord(list, visit));
    changeListOf<NoteRecord>('notes', (notes) => withoutReportOf(notes, visit));
  };
  return (
    <EventList
      visitList={records}
      displayYear
      displayMode={isTablet && !host.isCompact ? 'row' : 'column'}
      testIdPrefix="customer-event-list-"
      onEventChange={(event) => isTask(event) || changed(event)}
      onEventDelete={(event) => isTask(event) || deleted(event)}
    />
  );
}

/** All of them, on a page. A compact one has its own margins. */
export const VisitsPage = (props: VisitsProps) => (
  <div style={{ padding: props.host.isCompact ? 0 : '0 0.5rem 0.25rem' }}>
    <CustomerVisits {...props} />
  </div>
);

/** On a customer's overview: when he is visited next. */
export function NextVisitSummary({ none, ...props }: VisitsProps & { none?: ReactNode }) {
  const { t } = useTranslation();
  useChangedVisits(props);
  const next = nextPlannedVisit(props.records);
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
