/*
 * Handles agreements on promotions and registrations for trainings, which share one record type
 * and differ by the operation they point to. Requests to change or delete go through `wanted`,
 * which finds the contract and checks the user's right to it. Answers are built from `seenBy`, so
 * names and rights are worked out for the user who asks and are not read from the stored record.
 * Items are handled apart from the other members: `writable` removes them from what was sent, and
 * `newItem` builds those that are added.
 */
import { oneOrMany, Refusal, recordAnswer } from '../../answers';
import { toList } from '../../lists';
import { presenter } from '../../queries/presentRecord';
import { asksFor } from '../../queries/queryText';
import type { Fields, Records, ServerRecord } from '../../records';
import { agreementItem, sampleAgreements } from '../../sample/marketing/promotions';
import { sampleRegistrations } from '../../sample/marketing/trainings';
import { answerList, deletionRoute } from '../recordRoutes';
import type { ApiRequest, Resource } from '../resource';
import { contractsOn, freePlaces, isTraining, operationOf, seenBy, shownItem } from './marketingRules';

/** The statuses that a user's steps lead to, and where each may come from. */
const STEPS: Record<number, number[]> = { 1: [0], 4: [1, 2], 5: [4] };

/**
 * Five null members, `info-n1` to `info-n5`, so that a contract has them even when nobody has
 * filled them in.
 */
const NO_INFO = Object.fromEntries([1, 2, 3, 4, 5].map((number) => [`info-n${number}`, null]));

const itemsOf = (contract: Fields) => oneOrMany(toList(contract.items).map((item) => shownItem(item)));

/** The members that a client may set. Identifiers come as numbers or as texts. */
function writable({ resource: _related, items: _items, 'to-save': _order, ...sent }: Fields): Fields {
  // Names that start with "@", such as the rights, are computed for answers and must not be
  // stored.
  const fields = Object.entries(sent).filter(([name]) => !name.startsWith('@'));
  // '601' under `mko-uid` becomes 601, while '1,601' stays text. Later comparisons are strict, so
  // a contact number left as text would not match the stored one.
  const isNumber = (name: string, value: unknown) => /-(uid|dtb-id)$|^status$/.test(name) && /^\d+$/.test(`${value}`);
  return Object.fromEntries(fields.map(([name, value]) => [name, isNumber(name, value) ? Number(value) : value]));
}

/**
 * Items are added after the presenter has run, and just when the query asks for '+items'.
 */
function shown(contract: ServerRecord, request: ApiRequest): Fields {
  const record = presenter(contracts, request.query, request.records, true)(seenBy(request, contract));
  return asksFor(request.query, '+items') ? { ...record, items: itemsOf(contract) } : record;
}

/**
 * The right is judged on the contract as this user sees it, because the stored record does not
 * know who asks.
 */
function wanted(request: ApiRequest, right?: '@can-modify' | '@can-delete'): ServerRecord {
  const contract = request.records.wanted('mko-contract', request.part('id'), 'Prise d’accord non trouvée.');
  if (right && !seenBy(request, contract)[right]) throw new Refusal(403, 'Vous n’avez pas ce droit.');
  return contract;
}

/**
 * A contact can hold one registration per training. Trainings of version 3 have no limit on
 * places.
 */
function checkPlace(training: Fields, sent: Fields, records: Records) {
  if (contractsOn(training, records).some((other) => other['cmrshct-uid'] === sent['cmrshct-uid'])) {
    throw new Refusal(409, 'Ce contact est déjà inscrit.');
  }
  if (training.version !== 3 && freePlaces(training, records) === 0)
    throw new Refusal(409, 'La formation est complète.');
}

function create(request: ApiRequest) {
  const { records, me } = request;
  const sent = writable(request.sent());
  const operation = operationOf(sent, records);
  if (!operation || !records.find('customer', sent['cmr-uid'])) throw new Refusal(400, 'Opération ou client inconnu.');
  if (isTraining(operation)) checkPlace(operation, sent, records);
  // These members are spread last, so a client can set neither the number, the creator nor the
  // items of a new contract. `usr-uid` comes before what was sent, so it can be given to another
  // user.
  const own = { 'dtb-id': 1, 'mkoct-uid': undefined, 'usr-creator-uid': Number(me), items: [] };
  const created = records.add('mko-contract', { ...NO_INFO, 'usr-uid': Number(me), ...sent, ...own });
  return recordAnswer(shown(created, request));
}

function newItem(contract: Fields, sent: Fields, place: number, records: Records): Fields {
  const operation: Fields = operationOf(contract, records) ?? {};
  const isAction = (item: Fields) => item['mkoit-uid'] === Number(sent['mkoit-uid']);
  const action = toList(operation.items).find(isAction);
  if (!action) throw new Refusal(400, 'Action inconnue.');
  // The search covers each agreement of this customer on the operation, this one included, so an
  // action held in another agreement is refused as well.
  const ofCustomer = contractsOn(operation, records).filter((other) => other['cmr-uid'] === contract['cmr-uid']);
  if (ofCustomer.some((other) => toList(other.items).some(isAction))) {
    throw new Refusal(409, 'Ce client est déjà inscrit à cette action.');
  }
  // The item starts as a copy of the operation's action, with the date taken from the request.
  const subscribed = { ...action, 'status-change-date': sent['status-change-date'] };
  return agreementItem(Number(contract['mkoct-uid']), place, subscribed);
}

function change(request: ApiRequest) {
  const contract = wanted(request, '@can-modify');
  const sent = request.sent();
  const status = Number(sent.status ?? contract.status);
  // Sending the present status again passes. Otherwise `STEPS` decides: 1 to 4 is allowed, 0 to 4
  // is refused, and a status without an entry, such as 2, cannot be reached.
  if (status !== contract.status && !STEPS[status]?.includes(Number(contract.status))) {
    throw new Refusal(409, 'Le statut de cette prise d’accord ne le permet plus.');
  }
  const kept = toList(contract.items);
  // Items that already have a number are skipped, since they are changed through their own route.
  // With two items kept, the first new one gets place 2.
  const added = toList(sent.items)
    .filter((item) => item['mkoctit-uid'] === undefined)
    .map((item, index) => newItem(contract, item, kept.length + index, request.records));
  const { 'id-resource': id, 'mkoct-uid': uid } = contract;
  // New items are built before this line, so a refused one leaves the contract as it was.
  // Identifiers and items come last to override what was sent.
  Object.assign(contract, writable(sent), { 'id-resource': id, 'mkoct-uid': uid, items: [...kept, ...added] });
  return recordAnswer({ ...shown(contract, request), items: itemsOf(contract) });
}

function changeItem(request: ApiRequest) {
  const items = toList(wanted(request, '@can-modify').items);
  const item = items.find((one) => `${one['dtb-id']},${one['mkoctit-uid']}` === request.part('item'));
  if (!item) throw new Refusal(404, 'Action non trouvée.');
  // Products are the one thing taken from the body; other members of the item stay as they are.
  item.products = toList(request.sent().products);
  return recordAnswer(shownItem(item));
}

/** A customer's part in an operation: his agreement on a promotion, or one contact's registration for a training. */
export const contracts: Resource = {
  name: 'mko-contract',
  key: ['dtb-id', 'mkoct-uid'],
  isInner: true,
  // The nulls come first, so that sampled values replace them.
  sample: (records) => [...sampleAgreements(records), ...sampleRegistrations()].map((one) => ({ ...NO_INFO, ...one })),
  lookups: {
    'marketing-operation': (contract) => `${contract['mko-dtb-id']},${contract['mko-uid']}`,
    customer: (contract) => contract['cmr-uid'],
  },
  relations: {
    items: { member: true },
    'marketing-operation': { read: (contract, records) => ({ ...operationOf(contract, records), items: undefined }) },
    customer: {
      // An unknown customer still yields his number, with the other members undefined.
      read: (contract, records) => {
        const { '@href': href, name, code } = records.find('customer', contract['cmr-uid']) ?? ({} as Fields);
        return { '@href': href, 'cmr-uid': contract['cmr-uid'], name, code };
      },
    },
  },
  routes: [
    {
      method: 'GET',
      path: 'mko-contract',
      answer: (request) => answerList(contracts, request, (contract) => shown(contract, request)),
    },
    { method: 'GET', path: 'mko-contract/:id', answer: (request) => recordAnswer(shown(wanted(request), request)) },
    {
      method: 'GET',
      path: 'mko-contract/:id/items',
      // The items are the whole answer here, so the query need not ask for them.
      answer: (request) => recordAnswer({ items: itemsOf(wanted(request)) }),
    },
    { method: 'POST', path: 'mko-contract', answer: create },
    { method: 'POST', path: 'mko-contract/:id', answer: change },
    { method: 'POST', path: 'mko-contract/:id/items/:item', answer: changeItem },
    deletionRoute('mko-contract', (request) => wanted(request, '@can-delete')),
  ],
};
