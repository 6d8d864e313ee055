import ArrowDownward from '@mui/icons-material/ArrowDownward';
import ArrowUpward from '@mui/icons-material/ArrowUpward';
import ButtonBase from '@mui/material/ButtonBase';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { InitialsDisc } from '../../../controls/InitialsAvatar';
import { OnceRead } from '../../../controls/lists/OnceRead';
import { Heading, Hint } from '../../../controls/sections/Column';
import { dropLateDrafts } from '../../../core/page/dropLateDrafts';
import { useRead } from '../../../core/reading/useRead';
import { useAppSelector } from '../../../core/store/appStore';
import { hasDraft } from '../../../core/store/drafts';
import { fullName } from '../../../core/values/people';
import type { OpenClaim } from '../detail/useOpenClaim';
import { isEditable, type LitigationNote, type LitigationRecord } from '../litigationRecord';
import { createLitigationNote, fetchLitigationNotes } from '../litigationRequests';
import { CommentEditor } from './CommentEditor';
import { CommentRow, LitigationComment } from './LitigationComment';
import { commentDraftName, commentDrafts, type Thread, useCommentForm } from './useCommentForm';

async function readComments(id: string): Promise<LitigationNote[]> {
  const comments = await fetchLitigationNotes(id);
  const kept = [undefined, ...comments].map((comment) => commentDraftName(id, comment));
  dropLateDrafts(commentDrafts(id), kept);
  return comments;
}

/** The comments on a claim, and the field for a new one. */
export function LitigationComments({ screen, claim }: { screen: OpenClaim; claim: LitigationRecord }) {
  const { t } = useTranslation();
  const comments = useRead(screen.id, readComments);
  const [isOldestFirst, setIsOldestFirst] = useState(false);
  /** The `id` of the comment that shows its editor. While undefined, one with an unfinished change shows it. */
  const [editedId, setEditedId] = useState<string | null>();
  const unfinished = comments.answer?.find((comment) => hasDraft(commentDraftName(screen.id, comment)));
  const shownEditor = editedId === undefined ? unfinished?.id : editedId;
  const thread = { screen, claim, reload: comments.load };
  const canEdit = isEditable(claim);
  const Arrow = isOldestFirst ? ArrowUpward : ArrowDownward;

  return (
    <section aria-label={t('comment')}>
      <div style={{ display: 'flex', alignItems: 'baseline', justifyContent: 'space-between', gap: '0.5rem' }}>
        <Heading>{t('comment')}</Heading>
        {(comments.answer?.length ?? 0) > 1 && (
          <ButtonBase
            onClick={() => setIsOldestFirst(!isOldestFirst)}
            sx={{ gap: '0.25rem', minHeight: 44, font: 'inherit', fontSize: '0.8rem', color: 'var(--dark-grey)' }}
          >
            {t(isOldestFirst ? 'revers-sort-comments' : 'sort-comments')}
            <Arrow sx={{ fontSize: '1rem' }} />
          </ButtonBase>
        )}
      </div>
      {!canEdit && comments.answer?.length === 0 && <Hint>{t('no-comment')}</Hint>}
      <NewComment
        {...thread}
        onTyping={() => setEditedId(null)}
        onCreated={(created) =>
          comments.changeAnswer((list) => [created, ...list.filter((one) => one.id !== created.id)])
        }
      />
      <OnceRead read={comments}>
        {(list) =>
          (isOldestFirst ? list.toReversed() : list).map((comment) => (
            <LitigationComment
              key={comment.id}
              {...thread}
              comment={comment}
              askUser={screen.askUser}
              isEdited={comment.id === shownEditor}
              // A comment closes only its own editor: its answer may come when another one is open.
              setIsEdited={(isEdited) =>
                setEditedId((old) => (isEdited ? comment.id : old && old !== comment.id ? old : null))
              }
              onChanged={(changed) =>
                comments.changeAnswer((all) => all.map((one) => (one.id === changed.id ? changed : one)))
              }
              onDeleted={() => {
                comments.changeAnswer((all) => all.filter((one) => one.id !== comment.id));
                void comments.load();
              }}
            />
          ))
        }
      </OnceRead>
    </section>
  );
}

function NewComment(props: Thread & { onTyping: () => void; onCreated: (created: LitigationNote) => void }) {
  const user = useAppSelector((state) => state.user.user);
  const form = useCommentForm(props, {
    save: async ({ note = '' }, timestamp) => {
      const created = await createLitigationNote(props.screen.id, {
        '@rel': 'note',
        'lng-iso-code': null,
        note,
        timestamp,
        type: null,
        'usr-uid': user?.['usr-uid'],
      });
      props.onCreated(created);
      return created;
    },
  });

  // Text that was typed before the claim was closed stays visible until the user cancels it.
  if (!user?.['@can-litigation'] || !(isEditable(props.claim) || form.isStarted)) return null;
  return (
    <CommentRow data-testid="new-comment">
      <InitialsDisc numberId={user['usr-uid']} name={fullName(user)} size={32} />
      <CommentEditor
        form={form}
        isIdle={!form.isStarted}
        onText={(text) => {
          form.setFields({ note: text || undefined, timestamp: undefined });
          if (text) props.onTyping();
        }}
      />
    </CommentRow>
  );
}
