import type { VisitRecord } from '../../core/records/visit';
import { withFailureText } from '../../core/server/failureKinds';
import { translator } from '../../core/translator';
import type { ActivityHost } from '../../customers/activities/activityKind';
import { replaceMediaInBreadcrumbs } from './mediaHistory';
import type { MediaRecord } from './mediaRecord';
import { fetchCustomerMediaByClass, fetchVisitMedia, type MediaPage, updateMedia } from './mediaRequests';

const READ_AT_ONCE = 100;

/** In one request, whatever their themes: a picture without one counts too. */
export const readHostMedia = ({ cmrUid, visit }: Pick<ActivityHost, 'cmrUid' | 'visit'>): Promise<MediaPage> =>
  visit ? fetchVisitMedia(visit['id-resource'], READ_AT_ONCE) : fetchCustomerMediaByClass(cmrUid, READ_AT_ONCE);

/** Moves pictures of the customer to a visit. `show` gets the visit's pictures, also when some could not be moved. */
export async function attachLibraryPictures(
  visit: VisitRecord,
  chosen: MediaRecord[],
  show: (pictures: MediaPage) => void,
): Promise<void> {
  const attachment = {
    'doc-assoc-table': 'CALL_DATA',
    'doc-assoc-dtb-id': visit['dtb-id'],
    'doc-assoc-uid': visit['cll-uid'],
    context: 'customer-interaction',
  };
  const moves = chosen.map((media) => updateMedia({ ...media, ...attachment }).then(replaceMediaInBreadcrumbs));
  await Promise.allSettled(moves);
  show(await fetchVisitMedia(visit['id-resource'], READ_AT_ONCE));
  await withFailureText(Promise.all(moves), { failed: translator.t('media-update-error') });
}
