import type { VisitRecord } from '../../core/records/visit';
import { withFailureText } from '../../core/server/failureKinds';
import { translator } from '../../core/translator';
import type { ActivityHost } from '../../customers/activities/activityKind';
import { changeMedia, showVisitMedia } from './mediaHistory';
import type { MediaRecord } from './mediaRecord';
import { fetchCustomerMediaByClass, fetchVisitMedia, type MediaPage } from './mediaRequests';

const READ_AT_ONCE = 100;

/** Reads the pictures of a customer or visit in one request, whatever their themes: those without one count too. */
export const readHostMedia = ({ cmrUid, visit }: Pick<ActivityHost, 'cmrUid' | 'visit'>): Promise<MediaPage> =>
  visit ? fetchVisitMedia(visit['id-resource'], READ_AT_ONCE) : fetchCustomerMediaByClass(cmrUid, READ_AT_ONCE);

/** Moves pictures of the customer to a visit. Then shows the visit's pictures anew, even if some could not be moved. */
export async function attachLibraryPictures(visit: VisitRecord, chosen: MediaRecord[]): Promise<void> {
  const attachment = {
    'doc-assoc-table': 'CALL_DATA',
    'doc-assoc-dtb-id': visit['dtb-id'],
    'doc-assoc-uid': visit['cll-uid'],
    context: 'customer-interaction',
  };
  const moves = chosen.map((media) => changeMedia(media, attachment));
  await Promise.allSettled(moves);
  showVisitMedia(visit['id-resource'], await fetchVisitMedia(visit['id-resource'], READ_AT_ONCE));
  await withFailureText(Promise.all(moves), { failed: translator.t('media-update-error') });
}
