import type { MediaRecord } from '../../content/media/mediaRecord';
import { deleteMedia, fetchLitigationMedia, type MediaPage } from '../../content/media/mediaRequests';
import { inTurn } from '../../core/server/inTurn';
import { withRefusalReason } from '../../core/server/refusalReason';
import { draftNamed, forgetDrafts } from '../../core/store/drafts';
import { toIsoDate } from '../../core/values/dates';
import { removeLitigationFromBreadcrumbs, updateLitigationInBreadcrumbs } from './litigationHistory';
import { creationDraftName, draftNameOf, type LitigationFields, type LitigationRecord } from './litigationRecord';
import { deleteLitigation, fetchLitigation, updateLitigation } from './litigationRequests';
import type { PhotoFormDraft } from './photos/usePhotoForm';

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
    const answer = await withRefusalReason(
      updateLitigation({ ...current, ...changesOf(current), 'lit-upd-date': today() }),
    );
    const changed = { ...answer, 'lit-code': current['lit-code'] };
    updateLitigationInBreadcrumbs(changed);
    return changed;
  });
}

/**
 * Pictures first, then the record: the server keeps one that has any.
 * @param held the pictures on display; they are read when they are missing or not all
 * @param onDeleted hears of each picture that is gone, also when the rest fails
 */
export async function deleteWithPictures(
  litigation: LitigationRecord,
  held: MediaPage | undefined,
  onDeleted: (picture: MediaRecord) => void,
): Promise<void> {
  const id = litigation['id-resource'];
  const isWhole = held && held.resource.length >= held.xTotalCount;
  const pictures = isWhole ? held : await fetchLitigationMedia(id, held?.xTotalCount);
  const outcomes = await Promise.allSettled(
    pictures.resource.map(async (picture) => {
      await deleteMedia(picture['id-resource'] ?? '');
      onDeleted(picture);
    }),
  );
  const refused = outcomes.find((outcome) => outcome.status === 'rejected');
  if (refused) throw refused.reason;

  await inTurn(turnOf(id), () => deleteLitigation(id));
  removeLitigationFromBreadcrumbs(id);
  forgetDrafts(draftNameOf(id));
  // Its form may still hold photos that did not go.
  const creation = draftNamed<PhotoFormDraft<LitigationFields, LitigationRecord>>(creationDraftName(litigation));
  if (creation.read()?.saved?.['id-resource'] === id) creation.forget();
}
