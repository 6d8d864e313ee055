/*
 * Builds the invoices of a few customers from the cases passed in. `drawLines` chooses the goods,
 * an entry of `ODDITIES` may change them, and `invoiceLine` prices them afterwards, so that
 * amounts follow the change. An oddity's `fields` are spread last and win over computed members;
 * one set to undefined blanks its member. All invoices share one seeded source, so the order of
 * draws matters.
 */
import type { Fields, ServerRecord } from '../records';
import { day } from './days';
import { type Random, randomFrom } from './random';

/** A shop of another sector, which the user may not read. */
export const FOREIGN_SHOP = {
  '@href': '/customer/9001',
  'cmr-uid': 9001,
  code: 'C9001',
  name: 'Dépôt Noël & Fils Genève',
  'address-1': '12 route des Acacias',
  zip: '1227',
  city: 'Genève',
};

/** The customers who are billed, how often in fourteen months, and the orders that their latest invoices settle. */
const BILLED = [
  { cmrUid: 1001, count: 28, orders: [5011, 5026] },
  { cmrUid: 1002, count: 8, orders: [5031, 5034] },
  { cmrUid: 1003, count: 5, orders: [5035, 5038] },
  { cmrUid: 1004, count: 1, orders: [] },
  { cmrUid: 1007, count: 2, orders: [] },
  { cmrUid: 1008, count: 6, orders: [5039, 5042] },
];

interface Line {
  code: unknown;
  /**
   * Single units, not cases: the cases drawn times `case-count`.
   */
  qty: number;
  unitPrice: number;
  /**
   * In percent of the line's amount.
   */
  discount?: number;
}

/** The changes that set invoices of the first customer apart, from the newest on. */
const ODDITIES: { fields?: Fields; change?: (line: Line, place: number) => Partial<Line> }[] = [
  { change: (_, place) => [{}, { discount: 5 }, { unitPrice: 0, qty: 6 }][place] ?? {} },
  {
    fields: { 'inv-code': 'AV-0102', 'inv-credit': true },
    // Only the price turns negative, and it carries the sign into the line's VAT and totals.
    change: ({ unitPrice }) => ({ unitPrice: -unitPrice, qty: 2 }),
  },
  { fields: { 'inv-code': 'FA/EXP/0103' } },
  { fields: { 'inv-payment-limit-date': undefined } },
  { fields: { 'orf-dtb-id': undefined, 'orf-uid': undefined } },
  { change: (_, place) => (place === 1 ? { code: 'BV09001C' } : {}) },
  { fields: { 'cmr-delivered-uid': FOREIGN_SHOP['cmr-uid'] } },
];

const VAT_RATE = 5.5;

/**
 * Rounds to two decimals and returns the amount itself, not a number of cents: 3.14159 gives 3.14.
 */
const cents = (amount: number) => Math.round(amount * 100) / 100;

function drawLines(random: Random, cases: readonly ServerRecord[]): Line[] {
  const first = random.between(0, 60);
  // Takes every thirteenth case from `first` on: 4, 17, 30. A short list gives fewer lines, or
  // none if `first` lies beyond its end.
  const chosen = cases
    .filter((_, place) => place >= first && (place - first) % 13 === 0)
    .slice(0, random.between(3, 8));
  return chosen.map((prdCase) => ({
    code: prdCase['prdcs-code'],
    qty: Number(prdCase['case-count']) * random.between(1, 4),
    unitPrice: Number(prdCase.price),
  }));
}

/**
 * Each step is rounded before the next uses it: 12 units at 2.50 with 5 % off give a discount of
 * 1.50, a price of 28.50, VAT of 1.57 and 30.07 in all.
 */
function invoiceLine({ code, qty, unitPrice, discount }: Line, place: number) {
  const discountPrice = cents((qty * unitPrice * (discount ?? 0)) / 100);
  const price = cents(qty * unitPrice - discountPrice);
  const vatPrice = cents((price * VAT_RATE) / 100);
  return {
    'invli-id': place + 1,
    'prdcs-code': code,
    qty,
    price,
    ...(discount && { 'discount-percent': discount, 'discount-price': discountPrice }),
    'vat-rate': VAT_RATE,
    'vat-price': vatPrice,
    'ttc-price': cents(price + vatPrice),
  };
}

export function sampleInvoices(cases: readonly ServerRecord[]): Fields[] {
  const random = randomFrom(61);
  // The defaults serve customers without orders: with a last order of -1, no index passes the test
  // below.
  return BILLED.flatMap(({ cmrUid, count, orders: [firstOrder = 0, lastOrder = -1] }, rank) =>
    Array.from({ length: count }, (_, index) => {
      const { fields, change } = (rank === 0 && ODDITIES[index]) || {};
      // Spreads the invoices over 425 days, newest first: with a count of 28, index 1 is 17 days
      // old for the first customer.
      const age = 2 + rank + Math.floor((index * 425) / count);
      const lines = drawLines(random, cases)
        .map((line, place) => ({ ...line, ...change?.(line, place) }))
        .map(invoiceLine);
      // Adds the rounded lines, so the total agrees with what they show; rounding again removes
      // floating-point residue.
      const sum = (member: 'price' | 'ttc-price') => cents(lines.reduce((total, line) => total + line[member], 0));
      return {
        'inv-code': `FA-0${rank + 1}${String(index + 1).padStart(2, '0')}`,
        'inv-credit': false,
        'inv-date': day(-age),
        'inv-payment-limit-date': day(30 - age),
        'inv-cmr-ref': `BC-${random.between(10_000, 99_999)}`,
        'cmr-uid': cmrUid,
        'cmr-delivered-uid': cmrUid,
        ...(firstOrder + index <= lastOrder && { 'orf-dtb-id': 1, 'orf-uid': firstOrder + index }),
        price: sum('price'),
        'ttc-price': sum('ttc-price'),
        'inv-line': lines,
        ...fields,
      };
    }),
  );
}
