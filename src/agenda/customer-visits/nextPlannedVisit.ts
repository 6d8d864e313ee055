import type { VisitRecord } from '../../core/records/visit';
import { VisitStatus } from '../../customers/activities/visits/visitStatus';
import { earliestFirst } from '../events/agendaEvent';

/** The earliest visit from `today` on that is still only planned, also when its hour has passed. */
export function nextPlannedVisit(visits: readonly VisitRecord[], today: string): VisitRecord | undefined {
  return visits
    .filter((visit) => Number(visit['cll-status']) === VisitStatus.Planned && visit['cll-date'] >= today)
    .sort(earliestFirst)[0];
}
