import type { CustomerRecord } from '../../core/records/customer';
import type { VisitRecord } from '../../core/records/visit';
import { isVisitOpen } from '../../customers/activities/customerRights';
import { VisitStatus } from '../../customers/activities/visits/visitStatus';

/** What the user may do with a visit itself. What he may add to it depends on the customer's rights. */
export function visitRights(
  visit: VisitRecord | undefined,
  customer: CustomerRecord | undefined,
  usrUid: number | string | null | undefined,
) {
  if (!visit) return { canRun: false, canModify: false, canDelete: false };
  const canRun = String(visit['usr-uid']) === String(usrUid) && customer?.['@can-call'] === 'true';
  return {
    /** Whether he may start and validate the visit. */
    canRun,
    /** Whether he may change the visit's report, times and marks. */
    canModify: canRun && isVisitOpen(visit) && Boolean(visit['@can-modify']),
    canDelete:
      Number(visit['cll-status']) !== VisitStatus.Transmitted &&
      Boolean(visit['@can-delete']) &&
      customer?.['@can-call'] !== 'false',
  };
}
