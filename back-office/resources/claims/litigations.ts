/*
 * Serves claims and maintenance tickets as one kind of record, told apart by `lit-org-type`. Each
 * route on a single claim first finds it with `wantedClaim`, then judges rights before status, and
 * only then touches the record. What a form posts passes through `keptFields`, and what goes back
 * passes through `shownClaim`, which adds members that are worked out for the present user and
 * never stored.
 */
import { emptyAnswer, Refusal, recordAnswer } from '../../answers';
import { asksFor } from '../../queries/queryText';
import type { Fields, ServerRecord } from '../../records';
import { sampleClaims } from '../../sample/claims/claims';
import { sampleTickets, TICKET_ORIGIN } from '../../sample/claims/tickets';
import { attachedId } from '../media/mediaContexts';
import { asNumber, asText } from '../readers';
import { answerList } from '../recordRoutes';
import type { ApiRequest, Resource } from '../resource';
import { userData } from '../users';

const NUMBERS = ['cmr-uid', 'lit-info-n2', 'lit-status', 'lit-type', 'lit-org-type', 'lit-close-type'];
const DAYS = ['lit-start-date', 'lit-upd-date', 'lit-end-date'];
const TEXTS = [...DAYS, 'lit-note', 'lit-info-n1', 'lit-info-a1', 'lit-invoice-ref', 'lit-discount-ref'];
const LONGEST_NOTE = 2000;

const isCreator = (claim: Fields, me: string) => String(claim['usr-uid']) === me;
/**
 * Ids are compared as texts because `me` is a text while the stored ones may be numbers. The user
 * named in `lit-info-n2` may change a claim, but only its creator may delete it.
 */
const mayModify = (claim: Fields, me: string) => isCreator(claim, me) || String(claim['lit-info-n2']) === me;

/** A closed claim, or a ticket that was treated, sent back or rejected. */
export const isOver = (claim: Fields) =>
  (claim['lit-org-type'] === TICKET_ORIGIN ? [3, 4, 5] : [4]).includes(Number(claim['lit-status']));

/**
 * `id` comes from the path unless the caller brings one from elsewhere.
 */
export const wantedClaim = ({ records, part }: ApiRequest, id = part('id')) =>
  records.wanted('litigation', id, 'Réclamation non trouvée.');

/**
 * Spreads the claim into a new object, so the added members don't reach the stored record. The
 * code joins both parts of the key: claim 1,6008 gets R16008. It is left out unless the query asks
 * for it.
 */
function shownClaim(claim: ServerRecord, { records, me, query }: ApiRequest): Fields {
  const creator = userData(records, claim['usr-uid']);
  return {
    ...claim,
    // Lists show these two numbers, but not the code, which repeats them: so the user knows the claim again.
    ...(asksFor(query, 'lit-code') && { 'lit-code': `R${claim['dtb-id']}${claim['lit-uid']}` }),
    '@can-modify': mayModify(claim, me),
    '@can-delete': isCreator(claim, me),
    resource: creator && { '@rel': 'user-data', ...creator },
  };
}

/** The members of a posted record that a form may set. */
function keptFields({ sent, records }: ApiRequest): Fields {
  const posted = sent();
  // Every post must name a known customer, a change as well as a new claim.
  if (!records.find('customer', posted['cmr-uid'])) throw new Refusal(400, 'Client inconnu.');
  if (String(posted['lit-note'] ?? '').length > LONGEST_NOTE) throw new Refusal(400, 'La description est trop longue.');
  // Only names that were posted are taken, so a change leaves the other members as they were. A
  // name in neither list, such as `usr-uid`, is dropped.
  const given = (names: string[]) => names.filter((name) => name in posted);
  return Object.fromEntries([
    ...given(NUMBERS).map((name) => [name, asNumber(posted[name])]),
    ...given(TEXTS).map((name) => [name, asText(posted[name])]),
  ]);
}

function create(request: ApiRequest) {
  const { records, me } = request;
  if (!records.find('user', me)?.['@can-litigation'])
    throw new Refusal(403, 'Vous ne pouvez pas créer de réclamation.');
  // The order of the members counts: a posted `lit-type` replaces the null, and `usr-uid` comes
  // last, so the creator is the signed-in user.
  const claim = records.add('litigation', { 'lit-type': null, ...keptFields(request), 'usr-uid': Number(me) });
  return recordAnswer(shownClaim(claim, request));
}

function change(request: ApiRequest) {
  const claim = wantedClaim(request);
  if (!mayModify(claim, request.me)) throw new Refusal(403, 'Cette réclamation ne vous appartient pas.');
  if (isOver(claim)) throw new Refusal(409, 'Cette réclamation ne peut plus être modifiée.');
  // `keptFields` runs before anything is assigned, so a refused customer or note leaves the claim
  // unchanged.
  return recordAnswer(shownClaim(Object.assign(claim, keptFields(request)), request));
}

function remove(request: ApiRequest) {
  const { records } = request;
  const claim = wantedClaim(request);
  const id = claim['id-resource'];
  if (!isCreator(claim, request.me)) throw new Refusal(403, 'Cette réclamation ne vous appartient pas.');
  // Status 0 or 1 can still be deleted, and so can a claim without a status; from 2 on it is
  // refused.
  if (Number(claim['lit-status']) > 1) throw new Refusal(409, 'Cette réclamation est déjà prise en charge.');
  // Photos block the deletion, whereas comments go with the claim. Both checks come before the
  // first removal, so a refusal leaves the comments in place.
  if (records.all('media').some((media) => media.context === 'litigation' && attachedId(media) === id)) {
    throw new Refusal(409, 'Cette réclamation a encore des photos.');
  }
  // A comment holds the kind and the id in one text, such as `litigation:1,6008`, unlike a photo,
  // whose `context` is the kind alone.
  for (const comment of records.all('litigation-note')) {
    if (comment.context === `litigation:${id}`) records.remove('litigation-note', comment['id-resource']);
  }
  records.remove('litigation', id);
  return emptyAnswer();
}

/** Claims, and with their own origin the maintenance tickets. Rights do not look at the status: the app does. */
export const litigations: Resource = {
  name: 'litigation',
  key: ['dtb-id', 'lit-uid'],
  isInner: true,
  sample: (records) => [...sampleTickets(), ...sampleClaims(records)],
  lookups: {
    status: (claim) => claim['lit-status'],
    date: (claim) => claim['lit-start-date'],
    'slf-uid': (claim) => claim['lit-info-n1'],
  },
  routes: [
    {
      method: 'GET',
      path: 'litigation',
      answer: (request) => answerList(litigations, request, (claim) => shownClaim(claim, request)),
    },
    {
      method: 'GET',
      path: 'litigation/:id',
      answer: (request) => recordAnswer(shownClaim(wantedClaim(request), request)),
    },
    { method: 'POST', path: 'litigation', answer: create },
    { method: 'POST', path: 'litigation/:id', answer: change },
    { method: 'POST', path: 'litigation/:id/delete', answer: remove },
  ],
};
