import type { CustomerRecord } from '../../core/records/customer';
import type { VisitRecord } from '../../core/records/visit';
import { isVisitOpen } from '../../customers/activities/customerRights';
import { VisitStatus } from '../../customers/activities/visits/visitStatus';

/** What the user may do with a visit itself; what he may add to it are the customer's rights. */
export function visitRights(
  visit: VisitRecord | undefined,
  customer: CustomerRecord | undefined,
  usrUid: number | string | null | undefined,
) {
  if (!visit) return { canRun: false, canModify: false, canDelete: false };
  const canRun = String(visit['usr-uid']) === String(usrUid) && customer?.['@can-call'] === 'true';
  return {
    /** Start and validate it. */
    canRun,
    /** Its report, its times and its marks. */
    canModify: canRun && isVisitOpen(visit) && Boolean(visit['@can-modify']),
    canDelete:
      Number(visit['cll-status']) !== VisitStatus.Transmitted &&
      Boolean(visit['@can-delete']) &&
      customer?.['@can-call'] !== 'false',
  };
}
