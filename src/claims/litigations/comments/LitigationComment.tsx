import { styled } from '@mui/material/styles';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { removeMediaFromBreadcrumbs } from '../../../content/media/mediaHistory';
import type { MediaRecord } from '../../../content/media/mediaRecord';
import { deleteMedia } from '../../../content/media/mediaRequests';
import { ConfirmDeleteDialog } from '../../../controls/dialogs/ConfirmDialogs';
import { useQuestion } from '../../../controls/dialogs/useQuestion';
import { EditOrDeleteButtons, NoteText } from '../../../controls/forms/EditableNote';
import { InitialsDisc } from '../../../controls/InitialsAvatar';
import { getStoredLanguage } from '../../../core/page/environment';
import { notify } from '../../../core/page/notify';
import { useRead } from '../../../core/reading/useRead';
import { logError } from '../../../core/server/envelope';
import { failureText } from '../../../core/server/failureKinds';
import { forgetDrafts } from '../../../core/store/drafts';
import { fetchUserName } from '../../../core/users/userRequests';
import { formatLongDate } from '../../../core/values/dates';
import { fullName } from '../../../core/values/people';
import type { OpenClaim } from '../detail/useOpenClaim';
import { isEditable, type LitigationNote } from '../litigationRecord';
import { deleteLitigationNote, updateLitigationNote } from '../litigationRequests';
import { CommentEditor } from './CommentEditor';
import { CommentTile, CommentTiles } from './CommentPictures';
import { commentDraftName, type Thread, useCommentForm } from './useCommentForm';

interface LitigationCommentProps extends Thread, Pick<OpenClaim, 'askUser'> {
  comment: LitigationNote;
  isEdited: boolean;
  setIsEdited: (isEdited: boolean) => void;
  onChanged: (comment: LitigationNote) => void;
  onDeleted: () => void;
}

export const CommentRow = styled('div')({
  display: 'flex',
  alignItems: 'flex-start',
  gap: '0.75rem',
  margin: '0.75rem 0',
});

/** A comment with its author and pictures. The author may change and delete it. */
export function LitigationComment(props: LitigationCommentProps) {
  const { comment, screen, claim, isEdited, setIsEdited } = props;
  const { t } = useTranslation();
  const author = useRead(comment['usr-uid'], (usrUid) => props.askUser(usrUid, fetchUserName)).answer;
  const [isDeleting, setIsDeleting] = useState(false);
  const pictures = screen.pictures.answer?.resource.filter((one) => one['doc-assoc-code'] === comment.id) ?? [];

  /** Deletes a picture. When that fails, returns the message for the user. */
  async function deletePicture(picture: MediaRecord): Promise<string | undefined> {
    try {
      await deleteMedia(picture['id-resource'] ?? '');
      removeMediaFromBreadcrumbs(picture);
      return undefined;
    } catch (failure) {
      logError(failure);
      return failureText(failure, { failed: t('media-delete-error') });
    }
  }

  const form = useCommentForm(props, {
    comment,
    save: async ({ note = comment.note, removed = [] }, date) => {
      const changed = await updateLitigationNote(screen.id, { ...comment, note, date });
      props.onChanged(changed);
      const outcomes = await Promise.all(removed.map((id) => deletePicture({ 'id-resource': id })));
      const failure = outcomes.find(Boolean);
      // One toast shows at a time: a success must not cover a failure.
      if (failure) notify('error', failure);
      else if (outcomes.length > 0) notify('success', t('media-delete-success'));
      return changed;
    },
    end: () => setIsEdited(false),
  });
  const { removed = [] } = form.fields;

  const deletion = useQuestion(async () => {
    setIsDeleting(true);
    try {
      await deleteLitigationNote(screen.id, comment['id-resource']);
      forgetDrafts(commentDraftName(screen.id, comment));
      props.onDeleted();
    } catch (failure) {
      notify('error', failure);
    }
    setIsDeleting(false);
  });

  const name = fullName(author);
  const keptTiles = pictures.map(({ 'id-resource': id = '', ...picture }) => {
    const mark = form.isLocked ? undefined : () => form.setFields({ removed: [...removed, id] });
    return !removed.includes(id) && <CommentTile key={id} media={picture} remove={mark} />;
  });

  return (
    <CommentRow data-testid="comment">
      <InitialsDisc numberId={comment['usr-uid']} name={name || '?'} size={32} />
      <div style={{ flex: 1, minWidth: 0 }}>
        <div style={{ display: 'flex', flexWrap: 'wrap', columnGap: '0.5rem', marginBottom: 4, fontSize: '0.875rem' }}>
          <strong>{name}</strong>
          <span style={{ color: 'var(--text-tertiary)' }}>
            {comment.timestamp && formatLongDate(comment.timestamp, getStoredLanguage())}
          </span>
        </div>
        {/* With unsent photos the editor stays open, even when the user edits another comment. */}
        {isEdited || form.isLocked ? (
          <CommentEditor form={form} onText={(note) => form.setFields({ note })} savedTiles={keptTiles} />
        ) : (
          <>
            <NoteText>{comment.note}</NoteText>
            <CommentTiles>
              {pictures.map((picture) => (
                <CommentTile key={picture['id-resource']} media={picture} />
              ))}
            </CommentTiles>
            {isEditable(claim) && comment['@can-modify'] && (
              <EditOrDeleteButtons edit={() => setIsEdited(true)} remove={deletion.ask} disabled={isDeleting} />
            )}
          </>
        )}
      </div>
      <ConfirmDeleteDialog {...deletion.question} title={t('do-you-want-delete-comment')} />
    </CommentRow>
  );
}
