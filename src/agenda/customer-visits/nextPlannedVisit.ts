import type { VisitRecord } from '../../core/records/visit';
import { formatIsoDay } from '../../core/values/dates';
import { VisitStatus } from '../../customers/activities/visits/visitStatus';
import { earliestFirst } from '../events/agendaEvent';

/** The earliest visit from today on that is still only planned, also when its hour has passed. */
export function nextPlannedVisit(visits: readonly VisitRecord[]): VisitRecord | undefined {
  const today = formatIsoDay(new Date());
  return visits
    .filter((visit) => Number(visit['cll-status']) === VisitStatus.Planned && visit['cll-date'] >= today)
    .sort(earliestFirst)[0];
}
