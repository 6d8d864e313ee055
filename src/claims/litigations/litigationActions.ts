import { removeMediaFromBreadcrumbs } from '../../content/media/mediaHistory';
import type { MediaRecord } from '../../content/media/mediaRecord';
import { deleteMedia, fetchLitigationMedia } from '../../content/media/mediaRequests';
import { hasMembers } from '../../core/server/createOnce';
import { inTurn } from '../../core/server/inTurn';
import { savedAnyway } from '../../core/server/savedAnyway';
import { draftNamed, forgetDrafts } from '../../core/store/drafts';
import { toIsoDate } from '../../core/values/dates';
import { removeLitigationFromBreadcrumbs, updateLitigationInBreadcrumbs } from './litigationHistory';
import { creationDraftName, draftNameOf, type LitigationFields, type LitigationRecord } from './litigationRecord';
import { deleteLitigation, fetchLitigation, updateLitigation } from './litigationRequests';
import type { WaitingPhotos } from './photos/usePhotoForm';

const turnOf = (id: string) => `litigation/${id}`;

export const today = () => toIsoDate(new Date());

/**
 * Lays changes over the record as the server holds it now. It is posted whole, and the one on display may be hours old:
 * it would undo what the head office did meanwhile.
 */
export async function changeLitigation(
  id: string,
  changesOf: (current: LitigationRecord) => Partial<LitigationFields>,
): Promise<LitigationRecord> {
  return inTurn(turnOf(id), async () => {
    const current = await fetchLitigation(id);
    const changes = changesOf(current);
    const tell = (held: LitigationRecord) => {
      updateLitigationInBreadcrumbs(held);
      return held;
    };
    // Somebody else may have closed it: the screens then show that, whatever becomes of the change.
    const readAgain = async () => tell(await fetchLitigation(id));
    const saving = updateLitigation({ ...current, ...changes, 'lit-upd-date': today() }).then(tell);
    return savedAnyway(saving, readAgain, (held) => hasMembers(held, changes));
  });
}

/** All that the server has now: a colleague may have added some to those on display. */
async function fetchPictures(id: string): Promise<MediaRecord[]> {
  const { resource, xTotalCount } = await fetchLitigationMedia(id);
  return xTotalCount > resource.length ? (await fetchLitigationMedia(id, xTotalCount)).resource : resource;
}

/** Pictures first, then the record: the server keeps one that has any. */
export async function deleteWithPictures(litigation: LitigationRecord): Promise<void> {
  const id = litigation['id-resource'];
  const outcomes = await Promise.allSettled(
    (await fetchPictures(id)).map(async (picture) => {
      await deleteMedia(picture['id-resource'] ?? '');
      removeMediaFromBreadcrumbs(picture);
    }),
  );
  const refused = outcomes.find((outcome) => outcome.status === 'rejected');
  if (refused) throw refused.reason;

  await inTurn(turnOf(id), () => deleteLitigation(id));
  removeLitigationFromBreadcrumbs(id);
  forgetDrafts(draftNameOf(id));
  // Its form may still hold photos that did not go.
  const creation = draftNamed<Partial<WaitingPhotos<LitigationRecord>>>(creationDraftName(litigation));
  if (creation.read()?.saved?.['id-resource'] === id) creation.forget();
}
