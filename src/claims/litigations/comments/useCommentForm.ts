import { useEffect, useEffectEvent } from 'react';
import { uploadLitigationCodedImage } from '../../../content/media/uploadRequests';
import { logError } from '../../../core/server/envelope';
import { isRefusal, mayHaveBeenSaved } from '../../../core/server/failureKinds';
import { nowTimestamp } from '../../../core/values/dates';
import type { OpenClaim } from '../detail/useOpenClaim';
import { showAsHeld } from '../litigationActions';
import { draftNameOf, type LitigationNote, type LitigationRecord } from '../litigationRecord';
import { usePhotoForm } from '../photos/usePhotoForm';

interface CommentFields {
  note: string;
  /** The `id-resource` of the pictures to delete when the comment is saved. */
  removed: string[];
  /** When the comment was first sent, if it may have been saved then. Typing makes it another comment. */
  timestamp: string;
}

export type CommentForm = ReturnType<typeof useCommentForm>;

/** Props that all comments on a claim share. */
export interface Thread {
  screen: OpenClaim;
  claim: LitigationRecord;
  reload: () => unknown;
}

/** The name under which all drafts of a claim's comments lie. */
export const commentDrafts = (litigationId: string) => `${draftNameOf(litigationId)}/comments`;

export const commentDraftName = (litigationId: string, comment?: LitigationNote) =>
  `${commentDrafts(litigationId)}/${comment?.['id-resource'] ?? 'new'}`;

interface CommentSteps {
  /** The comment to change. Without it a new one is written. */
  comment?: LitigationNote;
  save: (fields: Partial<CommentFields>, timestamp: string) => Promise<LitigationNote>;
  end?: () => void;
}

/** The state of the form that writes or changes a comment, with the photos that are sent after it. */
export function useCommentForm({ screen, claim, reload }: Thread, { comment, save, end }: CommentSteps) {
  const [dtbId = '', uid = ''] = screen.id.split(',');
  const name = commentDraftName(screen.id, comment);
  const form = usePhotoForm<CommentFields, LitigationNote>(name, {
    save: (fields) => {
      const { timestamp = nowTimestamp() } = fields;
      return save(fields, timestamp).catch((failure) => {
        // The failure tells the user to look whether the comment was saved, so the list must be up to date.
        if (mayHaveBeenSaved(failure)) {
          form.setFields({ timestamp });
          reload();
        }
        // A colleague may have closed the claim.
        if (isRefusal(failure)) showAsHeld(screen.id).catch(logError);
        throw failure;
      });
    },
    upload: async ({ file }, saved) =>
      screen.addPicture(await uploadLitigationCodedImage(file, dtbId, uid, saved.id, claim['cmr-uid'])),
    end: (saved) => {
      end?.();
      if (saved) reload();
    },
    overlay: 'none',
  });
  const text = form.fields.note ?? comment?.note ?? '';
  const canSave = Boolean(text.trim() || form.saved) || form.photos.length > 0;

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
