import { uploadLitigationCodedImage } from '../../../content/media/uploadRequests';
import { mayHaveBeenSaved } from '../../../core/server/failureKinds';
import { draftNameOf, type LitigationNote, type LitigationRecord } from '../litigationRecord';
import { usePhotoForm } from '../photos/usePhotoForm';
import type { LitigationScreen } from '../useLitigationScreen';

interface CommentFields {
  note: string;
  /** The `id-resource` of its pictures that go when it is saved. */
  removed: string[];
}

export type CommentForm = ReturnType<typeof useCommentForm>;

/** What every comment of a thread needs. */
export interface Thread {
  screen: LitigationScreen;
  claim: LitigationRecord;
  reload: () => unknown;
}

export const commentDraftName = (litigationId: string, comment?: LitigationNote) =>
  `${draftNameOf(litigationId)}/comment ${comment?.['id-resource'] ?? 'new'}`;

interface CommentSteps {
  /** The one that is changed. */
  comment?: LitigationNote;
  save: (fields: Partial<CommentFields>) => Promise<LitigationNote>;
  end?: () => void;
}

/** A comment that is being written or changed, with the photos that wait for it. */
export function useCommentForm({ screen, claim, reload }: Thread, { comment, save, end }: CommentSteps) {
  const [dtbId = '', uid = ''] = screen.id.split(',');
  const form = usePhotoForm<CommentFields, LitigationNote>(commentDraftName(screen.id, comment), {
    save: (fields) =>
      save(fields).catch((failure) => {
        // The user is told to look before he tries again: the thread must show it if it was saved.
        if (mayHaveBeenSaved(failure)) reload();
        throw failure;
      }),
    upload: async ({ file }, saved) =>
      screen.addPicture(await uploadLitigationCodedImage(file, dtbId, uid, saved.id, claim['cmr-uid'])),
    end: (saved) => {
      end?.();
      if (saved) reload();
    },
    overlay: 'none',
  });
  return { ...form, text: form.fields.note ?? comment?.note ?? '' };
}
