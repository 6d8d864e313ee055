/*
 * Builds sample promotions and the agreements signed on them, as plain records. Two tables hold
 * what differs between records, and the functions below them fill in the rest. Dates count from
 * today, so a promotion that is running stays so whenever the samples are made. An agreement looks
 * its promotion up in the records and copies its user, its dates and one of its actions, so the
 * promotions have to be in the records first.
 */
import { toList } from '../../lists';
import type { Fields, Records } from '../../records';
import { day } from '../days';
import { COLLEAGUE, DEMO } from '../team';

/** The first and last day of a period, counted from today. */
type Window = readonly [start: number, end?: number];

/**
 * `presented` becomes the two 'present-' dates of the record, and `inStore` the two 'customer-'
 * dates.
 */
interface Promotion {
  uid: number;
  name: string;
  /**
   * Without a note the record has no 'prdfa-name' either.
   */
  note?: string;
  presented: Window;
  inStore: Window;
  /** The name of each action, and how many products it has. */
  actions: Record<string, number>;
  /**
   * Goes to 'offered-to'; customer 1001 alone when left out.
   */
  customers?: number[];
  /**
   * Goes to 'usr-uid', or DEMO when left out. Agreements take it over: 4008, on promotion 309,
   * belongs to COLLEAGUE.
   */
  user?: number;
}

/**
 * The three windows don't overlap: BEFORE ended 20 days ago, NOW began 12 days ago and lasts 18
 * more, LATER begins in 30. So a promotion can be presented in one and be in store in the next.
 */
const NOW: Window = [-12, 18];
const BEFORE: Window = [-60, -20];
const LATER: Window = [30, 51];

/**
 * The order counts: a row's place picks its part of the catalogue, so a row added in the middle
 * shifts the products of those below it. AGREEMENTS refers to these rows by `uid`.
 */
const PROMOTIONS: Promotion[] = [
  {
    uid: 301,
    name: 'Printemps gourmand',
    note: 'Trois semaines de mise en avant, avec PLV fournie et dégustation le premier samedi.',
    presented: NOW,
    inStore: LATER,
    actions: { 'Tête de gondole': 6, 'Îlot central': 4, 'Gamme complète': 40 },
  },
  {
    uid: 302,
    name: 'Petit-déjeuner en fête',
    note: 'Un meuble à l’entrée, garni à la livraison.',
    presented: [-20, 9],
    inStore: [14, 28],
    actions: { 'Meuble d’entrée': 5, 'Stop-rayon': 3, 'Devant de caisse': 2 },
  },
  { uid: 303, name: 'Goûter de la rentrée', presented: NOW, inStore: LATER, actions: { 'Stop-rayon': 3 } },
  {
    uid: 304,
    name: 'Semaine du terroir',
    note: 'Théâtralisation de l’allée centrale.',
    presented: BEFORE,
    inStore: [-5, 16],
    actions: { 'Allée centrale': 5, Dégustation: 2 },
    customers: [1001, 1008],
  },
  { uid: 305, name: 'Apéritif d’été', presented: BEFORE, inStore: NOW, actions: { 'Tête de gondole': 4 } },
  { uid: 306, name: 'Lot découverte', presented: BEFORE, inStore: NOW, actions: { 'Box palette': 3 } },
  { uid: 307, name: 'Anniversaire Bréval', presented: BEFORE, inStore: NOW, actions: { Vitrine: 4 } },
  { uid: 308, name: 'Prix ronds', presented: NOW, inStore: LATER, actions: { 'Bac soldeur': 3 } },
  {
    uid: 309,
    name: 'Marché de Noël',
    presented: NOW,
    inStore: LATER,
    actions: { Chalet: 4 },
    user: COLLEAGUE,
  },
  {
    uid: 310,
    name: 'Semaine du bio',
    presented: NOW,
    inStore: LATER,
    actions: { 'Îlot central': 3 },
    user: COLLEAGUE,
  },
  { uid: 311, name: 'Nouveautés à l’étude', presented: NOW, inStore: LATER, actions: {} },
  { uid: 312, name: 'Semaine du café', presented: BEFORE, inStore: NOW, actions: { Dégustation: 2 } },
  {
    uid: 313,
    name: 'Présentoir permanent',
    presented: [-90],
    inStore: [30],
    actions: { Présentoir: 3 },
    customers: [1001, 1005],
  },
  {
    uid: 314,
    name: 'Chandeleur',
    presented: [-150, -120],
    inStore: [-110, -90],
    actions: { 'Tête de gondole': 3 },
    customers: [1001, 1003],
  },
  { uid: 315, name: 'Pique-nique', presented: [40, 70], inStore: [80, 100], actions: { 'Îlot central': 3 } },
];

/**
 * An open end gives null, as for promotion 313. The test is for undefined because 0 is a real day,
 * today.
 */
const dayOrNone = (fromToday?: number) => (fromToday === undefined ? null : day(fromToday));

export function samplePromotions(records: Records): Fields[] {
  const catalogue = records.all('product');
  return PROMOTIONS.map(({ uid, name, note, presented, inStore, actions, customers, user }, place) => {
    // Near the end of the catalogue `slice` gives fewer products than `count`, or none, and
    // doesn't fail.
    const productsOf = (first: number, count: number) =>
      catalogue.slice(first, first + count).map((product) => ({
        'prd-code': product['prd-code'],
        'prd-name': product.name,
        'prd-ean-code': product['ean-code'],
      }));
    // Actions are numbered in the order they are written in. Those of 301 get 'mka-uid' 3010, 3011
    // and 3012; an eleventh would get 3020, the first of 302. Products start 9 further for each
    // promotion and 6 further for each action: the second action of 302 starts at 9 + 6 = 15. A
    // count over 6 therefore overlaps the next action, if there is one.
    return {
      'dtb-id': 1,
      'mko-uid': uid,
      name,
      note,
      'prdfa-name': note && 'Épicerie sucrée',
      'usr-uid': user ?? DEMO,
      status: 1,
      planning: 0,
      'present-start-date': day(presented[0]),
      'present-end-date': dayOrNone(presented[1]),
      'customer-start-date': day(inStore[0]),
      'customer-end-date': dayOrNone(inStore[1]),
      'offered-to': customers ?? [1001],
      items: Object.entries(actions).map(([action, count], index) => ({
        'mkoit-uid': index + 1,
        'mko-dtb-id': 1,
        'mko-uid': uid,
        'mka-uid': uid * 10 + index,
        'mka-name': action,
        products: productsOf(place * 9 + index * 6, count),
      })),
    };
  });
}

/** An agreement's copy of the action that it subscribes. Its own number is the agreement's, with one more digit. */
export const agreementItem = (agreementUid: number, place: number, action: Fields): Fields => ({
  ...action,
  'dtb-id': 1,
  'mkoctit-uid': agreementUid * 10 + place,
  'mkoct-dtb-id': 1,
  'mkoct-uid': agreementUid,
  'mkoit-dtb-id': action['mko-dtb-id'],
});

interface Agreement {
  uid: number;
  operation: number;
  status: number;
  /**
   * Counts from 1, which is also the default: 4002 takes the second action of promotion 302.
   */
  action?: number;
  /**
   * Spread last over the finished record, so a member here wins over a computed one.
   */
  fields?: Fields;
  /** The volumes that the agreement's products hold: negotiated ("qty") and observed ("n1"). */
  volumes?: ('qty' | 'n1')[];
}

/**
 * Together the rows cover the statuses 0 to 6. Sample pictures are attached to 4003 and 301 by
 * number.
 */
const AGREEMENTS: Agreement[] = [
  { uid: 4002, operation: 302, status: 0, action: 2 },
  { uid: 4001, operation: 302, status: 1, volumes: ['qty'], fields: { note: 'Livraison avant 8 h, par la réserve.' } },
  {
    uid: 4003,
    operation: 304,
    status: 4,
    volumes: ['qty'],
    fields: { 'cmrshct-dtb-id': 1, 'cmrshct-uid': 1001, note: 'Allée libérée le lundi.\nVoir le chef de rayon.' },
  },
  { uid: 4004, operation: 305, status: 2, volumes: ['qty'] },
  { uid: 4005, operation: 306, status: 3, volumes: ['qty'] },
  { uid: 4006, operation: 307, status: 5, volumes: ['qty', 'n1'], fields: { note: 'Vitrine très bien tenue.' } },
  { uid: 4007, operation: 308, status: 6 },
  { uid: 4008, operation: 309, status: 0 },
  // Operations and agreements are numbered apart: this one has the identifier of the first operation.
  { uid: 301, operation: 304, status: 4, volumes: ['qty'], fields: { 'cmr-uid': 1008 } },
];

export function sampleAgreements(records: Records): Fields[] {
  return AGREEMENTS.map(({ uid, operation: mkoUid, status, action = 1, fields, volumes = [] }) => {
    const operation = records.find('mko-operation', `1,${mkoUid}`);
    const subscribed = toList(operation?.items)[action - 1] ?? {};
    // Each product is copied, so that the volumes don't end up in the promotion's own products.
    // The first three get `qty` 12, 18 and 24, and `n1` 10, 16 and 22.
    const products = toList(subscribed.products).map((product, place) => ({
      ...product,
      ...(volumes.includes('qty') && { qty: 12 + 6 * place }),
      ...(volumes.includes('n1') && { n1: 10 + 6 * place }),
    }));
    // Read ahead of the final spread, which would change 'cmr-uid' alone: the payee and the
    // delivered customer have to follow it, as with 1008 in agreement 301.
    const customer = fields?.['cmr-uid'] ?? 1001;
    const hasService = volumes.length > 0;
    // The higher the status, the older the signature: 2 days for status 0, 18 for 4, 26 for 6.
    // Only an agreement with volumes takes the in-store dates of its promotion; the others have
    // null.
    return {
      'dtb-id': 1,
      'mkoct-uid': uid,
      status,
      'mko-dtb-id': 1,
      'mko-uid': mkoUid,
      'usr-uid': operation?.['usr-uid'],
      'cmr-uid': customer,
      'cmr-payee-uid': customer,
      'cmr-delivered-uid': customer,
      'signature-date': day(-2 - 4 * status),
      'action-start-date': hasService ? operation?.['customer-start-date'] : null,
      'action-end-date': hasService ? operation?.['customer-end-date'] : null,
      items: [agreementItem(uid, 0, { ...subscribed, products })],
      ...fields,
    };
  });
}
