/*
 * Runs a store check from its creation, with lines chosen by the server, through the posting of
 * measures and families to its validation. Lines and families are stored inside the check but have
 * routes of their own, and `shownCheck` strips them from the check itself. Everything that changes
 * a check goes through `changeableCheck` or `deletableCheck`, which demand that it is open and
 * belongs to the user. Reading asks for neither.
 */
import { listAnswer, Refusal, recordAnswer, textAnswer } from '../../answers';
import { toList } from '../../lists';
import { asksFor, parameter } from '../../queries/queryText';
import type { Fields, ServerRecord } from '../../records';
import { CHECK_WITHOUT_TEMPLATE, sampleCollections } from '../../sample/collections/collections';
import { writePdf } from '../../sample/files/writePdf';
import { answerList, deletionRoute } from '../recordRoutes';
import type { ApiRequest, Resource } from '../resource';
import { userNames } from '../users';
import { alertOf, firstLines, keptLine, shownLine } from './collectionLines';
import { BRAND_NAMES, MODEL_NAMES } from './collectionTypes';

const isOpenTo = (check: Fields, me: string) => Number(check.status) === 0 && String(check['usr-uid']) === me;

const wantedCheck = ({ records, part }: ApiRequest, id = part('id')) =>
  records.wanted('collection', id, 'Relevé non trouvé.');

function changeableCheck(request: ApiRequest): ServerRecord {
  const check = wantedCheck(request);
  if (!isOpenTo(check, request.me)) throw new Refusal(409, 'Ce relevé ne peut plus être modifié.');
  return check;
}

/**
 * Same condition as for a change, but refused with 401 instead of 409.
 */
function deletableCheck(request: ApiRequest): ServerRecord {
  const check = wantedCheck(request);
  if (!isOpenTo(check, request.me)) throw new Refusal(401, 'Ce relevé ne peut pas être supprimé.');
  return check;
}

/** A check keeps its `lines` and `families`, but never travels with them. */
function shownCheck(check: ServerRecord, { records, me }: ApiRequest, withNote = true): Fields {
  // Takes the members apart into a new object, so the stored check keeps its lines, families and
  // note.
  const { lines: _lines, families: _families, note, ...head } = check;
  return {
    ...head,
    ...(withNote && { note }),
    'brd-name': BRAND_NAMES[Number(check['brd-uid'])],
    'clntp-name': MODEL_NAMES[Number(check['clntp-uid'])],
    ...userNames(records, check['usr-uid']),
    '@can-modify': isOpenTo(check, me),
    '@can-delete': isOpenTo(check, me),
  };
}

function createCheck(request: ApiRequest) {
  const { records } = request;
  const sent = request.sent();
  const customer = records.find('customer', sent['cmr-uid']);
  if (!customer) throw new Refusal(400, 'Client inconnu.');
  // Only the text 'false' refuses; a customer without this member can be checked.
  if (customer['@can-collect'] === 'false') throw new Refusal(403, 'Aucun relevé chez ce client.');
  // What follows `...sent` overrides it: a posted `uid` is cleared, the user becomes the owner,
  // and the note starts empty. The lines come from the brand, model and day that were sent, not
  // from posted lines.
  const check = { ...sent, uid: undefined, 'usr-uid': Number(request.me), note: '', lines: firstLines(sent, records) };
  return recordAnswer(shownCheck(records.add('collection', check), request));
}

function answerLines(request: ApiRequest) {
  const check = wantedCheck(request);
  // Sorts a copy, so the stored lines keep their places. A null order counts as 0 and comes among
  // the first.
  const lines = toList(check.lines).toSorted((first, second) => Number(first.order) - Number(second.order));
  return listAnswer(lines.map((line) => shownLine(line, check, request.records, asksFor(request.query, 'prd-family'))));
}

/**
 * The stored record names its family in two members, which are joined with a comma into the id to
 * look up.
 */
const answerFamilies = (check: ServerRecord, { records }: ApiRequest) =>
  listAnswer(
    toList(check.families).map((record) => ({
      ...record,
      resource: records.find('product-family', `${record['prdfa-dtb-id']},${record['prdfa-uid']}`),
    })),
  );

function answerSalesPlan(request: ApiRequest) {
  const check = wantedCheck(request);
  // This one check stands for the case without a template, so that the client can meet the 404.
  if (check['id-resource'] === CHECK_WITHOUT_TEMPLATE) throw new Refusal(404, 'Pas de modèle d’impression.');
  const lines = [
    ['Client', String(request.records.find('customer', check['cmr-uid'])?.name)],
    ['Relevé du', String(check.date)],
    ['Produits relevés', String(toList(check.lines).length)],
  ];
  return textAnswer(writePdf([{ title: `Plan de vente ${check['id-resource']}`, lines }]), 'application/pdf');
}

/** Store checks. What is posted replaces what was kept, so an empty list of lines does erase them. */
export const collections: Resource = {
  name: 'collection',
  key: ['dtb-id', 'uid'],
  isInner: true,
  sample: sampleCollections,
  defaultOrder: '-date,-uid',
  routes: [
    {
      method: 'GET',
      path: 'collection',
      // The list carries notes only when the query asks for them, whereas the answer to a creation
      // or a change has the note in any case.
      answer: (request) =>
        answerList(collections, request, (check) => shownCheck(check, request, asksFor(request.query, 'note'))),
    },
    { method: 'POST', path: 'collection', answer: createCheck },
    {
      method: 'GET',
      path: 'collection/alert-dn',
      answer: (request) => {
        // The id comes in two query parameters instead of the path; 1 and 7 make `1,7`, in the
        // order of the key.
        const id = `${parameter(request.query, 'cln-dtb-id')},${parameter(request.query, 'cln-uid')}`;
        return listAnswer(toList(wantedCheck(request, id).lines).map(alertOf));
      },
    },
    {
      method: 'GET',
      path: 'collection/:id',
      answer: (request) => recordAnswer(shownCheck(wantedCheck(request), request, asksFor(request.query, 'note'))),
    },
    {
      method: 'POST',
      path: 'collection/:id',
      answer: (request) => {
        const check = changeableCheck(request);
        // The default applies only when no note was posted, so an empty text does clear the old
        // one. The check was judged before this, and a refused post changes nothing.
        const { note = check.note, resource } = request.sent();
        return recordAnswer(shownCheck(Object.assign(check, { note, lines: toList(resource).map(keptLine) }), request));
      },
    },
    {
      method: 'POST',
      path: 'collection/:id/validate',
      // Status 2 closes the check: the answer already says that it can't be modified, and later
      // posts are refused with 409.
      answer: (request) => recordAnswer(shownCheck(Object.assign(changeableCheck(request), { status: 2 }), request)),
    },
    deletionRoute('collection', deletableCheck),
    { method: 'GET', path: 'collection/:id/salesplan', answer: answerSalesPlan },
    { method: 'GET', path: 'collection/:id/product', answer: answerLines },
    {
      method: 'GET',
      path: 'collection/:id/families',
      answer: (request) => answerFamilies(wantedCheck(request), request),
    },
    {
      method: 'POST',
      path: 'collection/:id/families',
      // `Object.assign` returns the check itself, so the answer is built from the families just
      // stored.
      answer: (request) =>
        answerFamilies(Object.assign(changeableCheck(request), { families: toList(request.sent().resource) }), request),
    },
  ],
};
