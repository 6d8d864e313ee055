import { Refusal, recordAnswer, textAnswer } from '../../answers';
import { toList } from '../../lists';
import { presenter } from '../../queries/presentRecord';
import { type Fields, membersOf, type Records, type ServerRecord } from '../../records';
import { day } from '../../sample/days';
import { euros, writePdf } from '../../sample/files/writePdf';
import { blankOrder, finalCodeOf, orderRights, sampleOrders } from '../../sample/orders';
import { deletionRoute } from '../recordRoutes';
import type { ApiRequest, Relation, Resource } from '../resource';
import { userData } from '../users';
import { orderSection } from './orderOptions';
import { numberIn, pricedOrder } from './orderPricing';
import {
  answerTo,
  firstOpenPrompt,
  HIGHEST_DISCOUNT,
  linesNewlyAbove,
  PROMPTS,
  promptsOfSave,
  promptsOfValidation,
} from './orderPrompts';

/** The members of the order itself that a save may change. */
const WRITABLE = [
  'delivery-date',
  'customer-ref',
  'note',
  'delivery-note',
  'invoicing-note',
  'cmrcn-dtb-id',
  'cmrcn-uid',
  'cmr-delivered-uid',
  'cmr-invoiced-uid',
  'cmr-payed-uid',
  'plm-uid',
  'plm-name',
];

const customerIn = (member: string, always: Relation['always']): Relation => ({
  always,
  read: (order, records) =>
    membersOf(records.find('customer', order[member]), [
      '@href',
      'cmr-uid',
      'code',
      'name',
      'address-1',
      'zip',
      'city',
    ]),
});

const fullOrder = (order: Fields, records: Records) =>
  recordAnswer(presenter(orders, [], records, true)(order as ServerRecord));

const wantedOrder = ({ records, part }: ApiRequest) => records.wanted('order', part('id'), 'Commande non trouvée.');

function openOrder(request: ApiRequest): ServerRecord {
  const order = wantedOrder(request);
  if (numberIn(order, 'status') > 0) throw new Refusal(403, 'Cette commande est validée.');
  return order;
}

/** The stored order with the posted values over its own. New deliveries have no number yet. */
function postedOrder(stored: Fields, sent: Fields): Fields {
  const related = (record: Fields, rel: string) => toList(record.resource).filter((child) => child?.['@rel'] === rel);
  const subOrders = related(sent, 'sub-order').map((subOrder) => ({
    ...subOrder,
    resource: related(subOrder, 'order-line'),
  }));
  return { ...stored, ...membersOf(sent, WRITABLE), 'sub-order': subOrders };
}

function numberDeliveries(posted: Fields, stored: Fields): void {
  const deliveries = toList(posted['sub-order']);
  let lastId = Math.max(0, ...[...deliveries, ...toList(stored['sub-order'])].map((each) => numberIn(each, 'orf-id')));
  for (const delivery of deliveries) delivery['orf-id'] ??= ++lastId;
}

function create({ sent, records, me }: ApiRequest) {
  const { 'orfmd-uid': modelId, 'cmr-uid': cmrUid, 'slf-uid': slfUid, 'delivery-date': deliveryDate } = sent();
  const model = records.find('order-model', modelId);
  const customer = records.find('customer', cmrUid);
  const isBlocked = toList(customer?.['cmr-shelf']).some((link) => [1, 3].includes(numberIn(link, 'order-state')));
  if (!model) throw new Refusal(400, 'Modèle de commande inconnu.');
  if (customer?.['@can-order'] !== 'true' || isBlocked) throw new Refusal(400, 'Ce client ne peut pas commander.');

  const order = records.add('order', {
    ...blankOrder(Number(cmrUid)),
    'orf-number': 1 + Math.max(0, ...records.all('order').map((known) => numberIn(known, 'orf-number'))),
    'orfmd-uid': model['orfmd-uid'],
    'usr-uid': Number(me),
    'slf-uid': Number(slfUid),
    date: day(0),
    'delivery-date': deliveryDate,
    'sub-order': { 'orf-id': orderSection(records).useOnlySubOrder0 ? 0 : 1, 'delivery-date': deliveryDate },
  });
  return fullOrder(Object.assign(order, pricedOrder(order, records)), records);
}

function save(request: ApiRequest) {
  const { query, records } = request;
  const stored = openOrder(request);
  const posted = postedOrder(stored, request.sent());
  const prompts = promptsOfSave(posted, stored);
  const asking = firstOpenPrompt(prompts, query);
  if (asking) return asking;
  if (prompts.includes(PROMPTS.hugeQuantity)) throw new Refusal(400, PROMPTS.hugeQuantity.prompt);
  if (answerTo(PROMPTS.highDiscount, query) === 'No') {
    for (const line of linesNewlyAbove(posted, stored, 'discount3-percent', HIGHEST_DISCOUNT)) {
      line['discount3-percent'] = HIGHEST_DISCOUNT;
    }
  }
  numberDeliveries(posted, stored);
  return fullOrder(Object.assign(stored, pricedOrder(posted, records)), records);
}

function validate(request: ApiRequest) {
  const { query, records } = request;
  const order = openOrder(request);
  if (answerTo(PROMPTS.smallOrder, query) === 'No') return fullOrder(order, records);
  const asking = firstOpenPrompt(promptsOfValidation(order, records), query);
  if (asking) return asking;
  const validated = { ...order, ...orderRights(false), status: 1, 'final-code': finalCodeOf(order) };
  return fullOrder(Object.assign(order, pricedOrder(validated, records)), records);
}

function print(request: ApiRequest) {
  const order = wantedOrder(request);
  const lines = toList(order['order-line']).map((line) => [
    String(toList(line.resource)[0]?.name),
    String(numberIn(line, 'ordered-qty') + numberIn(line, 'returned-qty')),
    euros(line['total-ht-price']),
  ]);
  const customer = String(request.records.find('customer', order['cmr-uid'])?.name);
  const rows = [customer, ['Total', euros(order.price)], '', ...lines];
  const pages = Array.from({ length: Math.ceil(rows.length / 38) }, (_, page) => ({
    title: `Commande ${order['orf-number']}`,
    lines: rows.slice(page * 38, (page + 1) * 38),
  }));
  return textAnswer(writePdf(pages), 'application/pdf');
}

export const orders: Resource = {
  name: 'order',
  key: ['dtb-id', 'orf-uid'],
  sample: (records) => sampleOrders(records).map((order) => pricedOrder(order, records)),
  defaultOrder: '-date',
  relations: {
    customer: customerIn('cmr-uid', true),
    'customer-delivered': customerIn('cmr-delivered-uid', 'alone'),
    'customer-invoiced': customerIn('cmr-invoiced-uid', 'alone'),
    'customer-payed': customerIn('cmr-payed-uid', 'alone'),
    'orf-model': {
      always: true,
      read: (order, records) =>
        membersOf(records.find('order-model', order['orfmd-uid']), ['orfmd-uid', 'code', 'name']),
    },
    'user-data': {
      always: true,
      read: (order, records) => userData(records, order['usr-uid']),
    },
    'order-line': { always: 'alone' },
    'sub-order': { always: 'alone' },
  },
  routes: [
    { method: 'POST', path: 'order', answer: create },
    { method: 'POST', path: 'order/:id', answer: save },
    { method: 'POST', path: 'order/:id/validate', answer: validate },
    { method: 'GET', path: 'order/:id/pdf', answer: print },
    {
      method: 'POST',
      path: 'order/:id/compute-price',
      answer: (request) =>
        fullOrder(pricedOrder(postedOrder(wantedOrder(request), request.sent()), request.records), request.records),
    },
    deletionRoute('order', openOrder),
  ],
};
