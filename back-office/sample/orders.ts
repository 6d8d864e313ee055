/*
 * Builds the order history in two passes. `sampleOrders` first has `plans` say who ordered, how
 * long ago and in which status, then turns each plan into a full order on top of `blankOrder`.
 * Both passes draw their lines from one random generator through `someLines`, so an extra draw
 * shifts the lines of the orders after it. Position in the list gives `orf-uid`, while age gives
 * `orf-number` for all but the forgotten drafts, which are numbered last.
 */
import type { Fields, Records, ServerRecord } from '../records';
import { day } from './days';
import { randomFrom } from './random';
import { SHELVES } from './shelves';
import { COLLEAGUE, DEMO } from './team';

/** A customer to whom the CALVESSA firm may deliver nothing. */
export const CUSTOMER_WITHOUT_TRADEMARKS = 1008;

const RETURN_MODEL = 3;

export const orderRights = (isOpen: boolean) => ({
  '@can-modify': isOpen,
  '@can-validate': isOpen,
  '@can-delete': isOpen,
});

/**
 * Order 801 becomes `CDE-00801`; a number of more than five digits is kept whole.
 */
export const finalCodeOf = (order: Fields) => `CDE-${String(order['orf-number']).padStart(5, '0')}`;

/** The values of a new order: its customer stands in all four roles. */
export const blankOrder = (cmrUid: number): Fields => ({
  ...orderRights(true),
  'dtb-id': 1,
  status: 0,
  'final-code': '',
  'cmr-uid': cmrUid,
  'cmr-delivered-uid': cmrUid,
  'cmr-invoiced-uid': cmrUid,
  'cmr-payed-uid': cmrUid,
  'cmrcn-dtb-id': null,
  'cmrcn-uid': null,
  'customer-ref': '',
  note: '',
  'delivery-note': '',
  'invoicing-note': '',
  'discount-percent': 0,
  'plm-uid': '2',
  'plm-name': '30 jours',
});

interface Plan {
  cmrUid: number;
  daysAgo: number;
  status: number;
  /** The lines of each delivery; a few ordinary ones for one delivery without it. */
  deliveries?: Fields[][];
  /**
   * Spread last over the finished order, so it wins over computed values, the rights included.
   */
  more?: Fields;
}

/**
 * `sampleProducts` counts its codes from BV10000, so no sample product has this one. The order
 * that uses it brings the case along in `order-line`.
 */
const WITHDRAWN_CASE = {
  'prdcs-code': 'BV09001C',
  'prd-code': 'BV09001',
  name: 'Sablés de Noël 250 g',
  'case-count': 6,
};

/** The orders of a few customers, numbered in this order from `orf-uid` 5001 on. Invoices name the delivered ones. */
function plans(records: Records, someLines: () => Fields[]): Plan[] {
  const productCases = records.all('prd-case');
  const lineOfProduct = (holds: (product: ServerRecord) => unknown) => {
    const product = records.all('product').find(holds);
    const productCase = productCases.find((candidate) => candidate['prd-code'] === product?.['prd-code']);
    return { 'prdcs-code': productCase?.['prdcs-code'], 'ordered-qty': productCase?.['case-count'] };
  };
  // Dates are compared as text, which needs `day` to put the year first. A product without the
  // date yields an empty string and never passes.
  const soldOut = lineOfProduct((product) => String(product['unavailability-end-date'] ?? '') > day(5));
  const offTheMarket = lineOfProduct((product) => product['end-date'] && String(product['end-date']) < day(-5));
  const withdrawn = { 'prdcs-code': WITHDRAWN_CASE['prdcs-code'], 'ordered-qty': 12 };
  const returned = someLines().map(({ 'ordered-qty': quantity, ...line }) => ({ ...line, 'returned-qty': quantity }));
  const followed = someLines().map((line, index) => {
    const missing = index === 0 ? { 'waiting-qty': 4, 'aband-qty': 2 } : { 'waiting-qty': 0, 'aband-qty': 0 };
    const ordered = Number(line['ordered-qty']);
    // One extra piece comes with every twelve ordered: a first line of 24 ships 24 + 2 - 4 - 2 =
    // 20. The smallest sample case holds 6, so the result does not fall below 0.
    const shipped = ordered + Math.floor(ordered / 12) - missing['waiting-qty'] - missing['aband-qty'];
    return { ...line, ...missing, 'delivered-qty': shipped };
  });

  // `[[]]` is one delivery without lines, whereas a plan without `deliveries` gets drawn ones. The
  // first four entries date from today and the rest from yesterday, so their places matter.
  const inPreparation: Partial<Plan>[] = [
    { deliveries: [[]] },
    { deliveries: Array.from({ length: 7 }, someLines), more: { note: 'Une livraison par semaine.' } },
    { deliveries: [returned], more: { 'orfmd-uid': RETURN_MODEL } },
    { more: { 'discount-percent': 5, 'customer-ref': 'NOEL-0412' } },
    { deliveries: [[soldOut, ...someLines()]] },
    { deliveries: [[offTheMarket, ...someLines()]] },
    {
      deliveries: [[withdrawn, ...someLines()]],
      more: { 'order-line': { ...withdrawn, 'std-price': 3.4, resource: WITHDRAWN_CASE } },
    },
    { more: { '@can-validate': false, '@can-delete': false, 'usr-uid': COLLEAGUE } },
  ];
  const delivered = (cmrUid: number, count: number, every: number): Plan[] =>
    Array.from({ length: count }, (_, index) => ({ cmrUid, daysAgo: 20 + index * every, status: 5 }));

  return [
    ...inPreparation.map((plan, index) => ({ cmrUid: 1001, daysAgo: index < 4 ? 0 : 1, status: 0, ...plan })),
    { cmrUid: 1001, daysAgo: 8, status: 8, deliveries: [followed, someLines()] },
    { cmrUid: 1001, daysAgo: 3, status: 4 },
    ...delivered(1001, 16, 26),
    ...[6, 1, 7, 2].map((status, index) => ({ cmrUid: 1001, daysAgo: 10 + index * 2, status })),
    ...[1002, 1003, 1008].flatMap((cmrUid) => delivered(cmrUid, 4, 90)),
    ...Array.from({ length: 18 }, (_, index) => ({
      cmrUid: [1002, 1003, 1010, 1011, 1013, 1014][index % 6] ?? 0,
      daysAgo: 2 + index * index,
      status: index < 9 ? index : 5,
    })),
  ];
}

/** Drafts that were left all over the sector, more than one answer holds. The last is older than six months. */
const FORGOTTEN: Plan[] = Array.from({ length: 19 }, (_, index) => ({
  cmrUid: 1307 + index * 2,
  daysAgo: index < 18 ? 4 + index * 9 : 200,
  status: 0,
}));

/** All orders of the sample, without their amounts: those are the pricing's to give. */
export function sampleOrders(records: Records): Fields[] {
  const random = randomFrom(61);
  const isOrdinary = (product: Fields | undefined) =>
    product?.['can-order'] &&
    !(product.closed || product['end-date'] || product['unavailability-end-date']) &&
    String(product['start-date']) < day(0);
  const onOffer = records.all('prd-case').filter((each) => isOrdinary(records.find('product', each['prd-code'])));
  // The set drops cases drawn twice, so a delivery can have fewer than three lines. Quantities are
  // whole cases: 3 cases of 8 make 24.
  const someLines = () =>
    [...new Set(Array.from({ length: random.between(3, 7) }, () => random.pick(onOffer)))].map((productCase) => ({
      'prdcs-code': productCase['prdcs-code'],
      'ordered-qty': Number(productCase['case-count']) * random.between(1, 5),
    }));

  const planned = plans(records, someLines);
  // `toReversed` copies, so `planned` keeps the order that `orf-uid` needs. As the sort is stable,
  // the earlier of two plans of the same day gets the higher number.
  const oldestFirst = planned.toReversed().sort((first, second) => second.daysAgo - first.daysAgo);
  const numbered = [...oldestFirst, ...FORGOTTEN];
  return [...planned, ...FORGOTTEN].map((plan, index) => {
    const { cmrUid, daysAgo, status, deliveries = [someLines()] } = plan;
    // Collected over all deliveries, so that a case keeps one `orfln-id` wherever it appears in
    // the order.
    const codes = [...new Set(deliveries.flat().map((line) => line['prdcs-code']))];
    // `indexOf` looks for the very same plan object, so plans must not be copied between numbering
    // and here.
    const number = { 'orf-number': 801 + numbered.indexOf(plan) };
    return {
      ...blankOrder(cmrUid),
      ...orderRights(status === 0),
      ...number,
      'orf-uid': 5001 + index,
      'final-code': status === 0 ? '' : finalCodeOf(number),
      'orfmd-uid': 1,
      'usr-uid': status > 0 && index % 5 === 0 ? COLLEAGUE : DEMO,
      'slf-uid': SHELVES.grocery,
      status,
      date: day(-daysAgo),
      'delivery-date': day(4 - daysAgo),
      'sub-order': deliveries.map((lines, place) => ({
        'orf-id': place + 1,
        'delivery-date': day(4 - daysAgo + 7 * place),
        resource: lines.map((line) => ({ ...line, 'orfln-id': codes.indexOf(line['prdcs-code']) + 1 })),
      })),
      ...plan.more,
    };
  });
}
