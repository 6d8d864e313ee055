/*
 * Serves the comments of claims under the `note` paths while keeping them as `litigation-note`
 * records. Writing is guarded first: `create` needs a claim that is not over, and changes and
 * deletions go through `ownComment`. Listed and saved comments are answered through
 * `shownComment`, which gives them the form of notes.
 */
import { Refusal, recordAnswer } from '../../answers';
import type { Fields, ServerRecord } from '../../records';
import { commentId, sampleComments } from '../../sample/claims/comments';
import { answerList, deletionRoute } from '../recordRoutes';
import type { ApiRequest, Resource } from '../resource';
import { isOver, wantedClaim } from './litigations';

/**
 * The context "litigation:7" gives "7".
 */
const claimIdOf = (comment: Fields) => String(comment.context).replace('litigation:', '');

const shownComment = (comment: ServerRecord, me: string): Fields => ({
  ...comment,
  '@rel': 'note',
  '@href': `/note/${comment['id-resource']}`,
  id: commentId(comment['id-resource']),
  '@can-modify': String(comment['usr-uid']) === me,
});

/**
 * The stored `usr-uid` is a number and `me` a text, so they are compared as texts.
 */
function ownComment({ records, part, me }: ApiRequest): ServerRecord {
  const comment = records.wanted('litigation-note', part('id'), 'Commentaire non trouvé.');
  if (String(comment['usr-uid']) !== me) throw new Refusal(403, 'Ce commentaire ne vous appartient pas.');
  return comment;
}

function create(request: ApiRequest) {
  const { context, note = '', timestamp } = request.sent();
  if (isOver(wantedClaim(request, claimIdOf({ context })))) throw new Refusal(409, 'Cette réclamation est clôturée.');
  const comment = { context, note, timestamp, type: null, 'lng-iso-code': null, 'usr-uid': Number(request.me) };
  return recordAnswer(shownComment(request.records.add('litigation-note', comment), request.me));
}

/** The comments of claims. They travel as notes, but are kept apart from those of customers. */
export const litigationNotes: Resource = {
  name: 'litigation-note',
  key: ['not-uid'],
  isInner: true,
  sample: sampleComments,
  lookups: { context: () => 'litigation', 'lit-uid': claimIdOf },
  routes: [
    {
      method: 'GET',
      path: 'note',
      answer: (request) => answerList(litigationNotes, request, (comment) => shownComment(comment, request.me)),
    },
    { method: 'POST', path: 'note', answer: create },
    {
      method: 'POST',
      path: 'note/:id',
      answer: (request) => {
        const { note, date } = request.sent();
        // `Object.assign` writes into the stored object, which is what saves the change.
        // `ownComment` runs before it and throws for a comment of somebody else.
        return recordAnswer(shownComment(Object.assign(ownComment(request), { note, date }), request.me));
      },
    },
    deletionRoute('litigation-note', ownComment, 'note/:id/delete'),
  ],
};
