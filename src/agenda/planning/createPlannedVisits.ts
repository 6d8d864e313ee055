import { notify } from '../../core/page/notify';
import type { VisitRecord } from '../../core/records/visit';
import { logError } from '../../core/server/envelope';
import { mayHaveBeenSaved } from '../../core/server/failureKinds';
import { appStore } from '../../core/store/appStore';
import { translator } from '../../core/translator';
import { canScheduleCustomer } from '../../customers/activities/customerRights';
import { visitTimeFields } from '../events/agendaEvent';
import { addEventToBreadcrumbs } from '../events/eventHistory';
import { createVisit } from '../events/eventRequests';

function report(count: number, failures: unknown[]) {
  const { t } = translator;
  if (failures.length === 0)
    return notify('success', t(count === 1 ? 'visit-create-success' : 'visits-create-success'));
  console.error(`${failures.length}/${count} visits creation failed.`);
  // "Not created" would invite a second try for a visit that may exist.
  const unanswered = failures.find(mayHaveBeenSaved);
  notify(
    'error',
    unanswered ?? t(failures.length === count ? 'all-visit-creation-error' : 'some-visit-creation-error'),
  );
}

/** Creates the temporary visits one after the other, and says how it went. Gives whether all of them exist now. */
export async function createPlannedVisits(
  visits: readonly VisitRecord[],
  type: string | undefined,
  onCreated: (temporary: VisitRecord) => void,
): Promise<boolean> {
  const usrUid = appStore.getState().user.usrUid ?? '';
  const failures: unknown[] = [];
  for (const visit of visits) {
    try {
      if (type === undefined) throw new Error('There is no type for a new visit');
      if (!canScheduleCustomer(visit.resource, visit['slf-uid'])) throw new Error('The customer may not be visited');
      const fields = { 'cll-type': type, 'cmr-uid': String(visit['cmr-uid']), ...visitTimeFields(visit) };
      addEventToBreadcrumbs(await createVisit(fields, visit['slf-uid'], usrUid));
      onCreated(visit);
    } catch (failure) {
      logError(failure);
      failures.push(failure);
    }
  }
  report(visits.length, failures);
  return failures.length === 0;
}
