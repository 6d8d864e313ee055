/*
 * Lists, adds, changes and deletes the notes of a customer on a shelf. The path decides where a
 * note belongs, and what the body says about it is overridden.
 */
import { Refusal, recordAnswer } from '../../answers';
import type { ServerRecord } from '../../records';
import { sampleNotes } from '../../sample/customers/notes';
import { answerList, deletionRoute, narrowed } from '../recordRoutes';
import type { ApiRequest, Resource } from '../resource';

/** Notes belong to a customer on one shelf, and are reached through both. */
const PATH = 'customer/:cmr-uid/cmr-shelf/:slf-uid/note';

/**
 * Path parts are text, while notes are compared and stored with numbers.
 */
const place = ({ part }: ApiRequest) => ({ 'cmr-uid': Number(part('cmr-uid')), 'slf-uid': Number(part('slf-uid')) });

/**
 * A note that does not exist fails the same comparison as one of another customer, so both get a
 * 404.
 */
function wantedNote(request: ApiRequest): ServerRecord {
  const note = request.records.find('note', request.part('id'));
  if (note?.['cmr-uid'] !== place(request)['cmr-uid']) throw new Refusal(404, 'Note non trouvée.');
  return note;
}

export const notes: Resource = {
  name: 'note',
  key: ['not-uid'],
  isInner: true,
  sample: (records) => sampleNotes(records.all('customer')),
  defaultOrder: '-date',
  routes: [
    {
      method: 'GET',
      path: PATH,
      answer: (request) =>
        answerList(
          notes,
          narrowed(request, ['cmr-uid', request.part('cmr-uid')], ['slf-uid', request.part('slf-uid')]),
        ),
    },
    {
      method: 'POST',
      path: PATH,
      answer: (request) => recordAnswer(request.records.add('note', { ...request.sent(), ...place(request) })),
    },
    {
      method: 'POST',
      path: `${PATH}/:id`,
      // The stored note itself is altered. Place and identifiers are written last, so a body
      // cannot move or renumber it.
      answer: (request) => {
        const note = wantedNote(request);
        const { 'not-uid': uid, 'id-resource': id } = note;
        return recordAnswer(Object.assign(note, request.sent(), place(request), { 'not-uid': uid, 'id-resource': id }));
      },
    },
    deletionRoute('note', wantedNote, `${PATH}/:id/delete`),
  ],
};
