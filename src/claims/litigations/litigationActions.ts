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

function showEverywhere(held: LitigationRecord): LitigationRecord {
  updateLitigationInBreadcrumbs(held);
  return held;
}

/** Shows a claim or ticket as it is now. Called after a failure, because somebody else may have closed it. */
export const showAsHeld = async (id: string) => showEverywhere(await fetchLitigation(id));

/**
 * Reads a claim or ticket anew and saves it with the changes. Records are posted whole, and the one on display may be
 * hours old: posting that one would undo what the head office has changed since.
 */
export async function changeLitigation(
  id: string,
  changesOf: (current: LitigationRecord) => Partial<LitigationFields>,
): Promise<LitigationRecord> {
  return inTurn(turnOf(id), async () => {
    const current = await fetchLitigation(id);
    const changes = changesOf(current);
    const saving = updateLitigation({ ...current, ...changes, 'lit-upd-date': today() }).then(showEverywhere);
    const readAgain = () => showAsHeld(id);
    return savedAnyway(saving, readAgain, (held) => hasMembers(held, changes));
  });
}

/** Reads all pictures of a record anew, because a colleague may have added some to those on display. */
async function fetchPictures(id: string): Promise<MediaRecord[]> {
  const { resource, xTotalCount } = await fetchLitigationMedia(id);
  return xTotalCount > resource.length ? (await fetchLitigationMedia(id, xTotalCount)).resource : resource;
}

/** Deletes the pictures first, then the record: the server refuses to delete a record that has pictures. */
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
  // The form that created the record may still hold photos that were not sent.
  const creation = draftNamed<Partial<WaitingPhotos<LitigationRecord>>>(creationDraftName(litigation));
  if (creation.read()?.saved?.['id-resource'] === id) creation.forget();
}
