import { emptyAnswer, listAnswer, Refusal, recordAnswer } from '../../answers';
import { findRecords } from '../../queries/findRecords';
import type { Fields, ServerRecord } from '../../records';
import { commentId, sampleComments } from '../../sample/claims/comments';
import type { ApiRequest, Resource } from '../resource';
import { isOver, wantedClaim } from './litigations';

const claimIdOf = (comment: Fields) => String(comment.context).replace('litigation:', '');

const shownComment = (comment: ServerRecord, me: string): Fields => ({
  ...comment,
  '@rel': 'note',
  '@href': `/note/${comment['id-resource']}`,
  id: commentId(comment['id-resource']),
  '@can-modify': String(comment['usr-uid']) === me,
});

function ownComment({ records, part, me }: ApiRequest): ServerRecord {
  const comment = records.find('litigation-note', part('id'));
  if (!comment) throw new Refusal(404, 'Commentaire non trouvé.');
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
      answer: ({ query, records, me }) =>
        listAnswer(findRecords(litigationNotes, query, records, me).page.map((one) => shownComment(one, me))),
    },
    { method: 'POST', path: 'note', answer: create },
    {
      method: 'POST',
      path: 'note/:id',
      answer: (request) => {
        const { note, date } = request.sent();
        return recordAnswer(shownComment(Object.assign(ownComment(request), { note, date }), request.me));
      },
    },
    {
      method: 'POST',
      path: 'note/:id/delete',
      answer: (request) => {
        request.records.remove('litigation-note', ownComment(request)['id-resource']);
        return emptyAnswer();
      },
    },
  ],
};
