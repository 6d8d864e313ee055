import { useEffect, useEffectEvent } from 'react';
import { uploadLitigationCodedImage } from '../../../content/media/uploadRequests';
import { mayHaveBeenSaved } from '../../../core/server/failureKinds';
import type { OpenClaim } from '../detail/useOpenClaim';
import { draftNameOf, type LitigationNote, type LitigationRecord } from '../litigationRecord';
import { usePhotoForm } from '../photos/usePhotoForm';

interface CommentFields {
  note: string;
  /** The `id-resource` of its pictures that go when it is saved. */
  removed: string[];
}

export type CommentForm = ReturnType<typeof useCommentForm>;

/** What every comment of a thread needs. */
export interface Thread {
  screen: OpenClaim;
  claim: LitigationRecord;
  reload: () => unknown;
}

/** What is typed into the comments of a claim lies below this name. */
export const commentDrafts = (litigationId: string) => `${draftNameOf(litigationId)}/comments`;

export const commentDraftName = (litigationId: string, comment?: LitigationNote) =>
  `${commentDrafts(litigationId)}/${comment?.['id-resource'] ?? 'new'}`;

interface CommentSteps {
  /** The one that is changed. */
  comment?: LitigationNote;
  save: (fields: Partial<CommentFields>) => Promise<LitigationNote>;
  end?: () => void;
}

/** A comment that is being written or changed, with the photos that wait for it. */
export function useCommentForm({ screen, claim, reload }: Thread, { comment, save, end }: CommentSteps) {
  const [dtbId = '', uid = ''] = screen.id.split(',');
  const name = commentDraftName(screen.id, comment);
  const form = usePhotoForm<CommentFields, LitigationNote>(name, {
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
  const text = form.fields.note ?? comment?.note ?? '';
  const canSave = Boolean(text || form.saved) || form.photos.length > 0;

  const { isStarted } = form;
  const { typedComments } = screen;
  const sendOrDrop = useEffectEvent(async () => (canSave ? form.send() : form.cancel()));
  useEffect(() => {
    if (!isStarted) return;
    typedComments.set(name, () => sendOrDrop());
    return () => void typedComments.delete(name);
  }, [typedComments, name, isStarted]);

  return { ...form, text, canSave };
}
