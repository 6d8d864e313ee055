/*
 * Makes the sample claims from short plans of age, status and exceptions: first those of customer
 * 1001, then those of other customers. A claim's place in the joined list gives both its number
 * and its complaint text, so a plan inserted early changes the claims after it. `sampleClaim` sets
 * the fields that every claim needs, and the tickets are built with it too.
 */
import type { Fields, Records } from '../../records';
import { day } from '../days';
import { SHELVES } from '../shelves';
import { COLLEAGUE, DEMO, MANAGER } from '../team';

/**
 * These two replace DEMO in `lit-info-n2` of one claim each: 102 in claim 6010, 119 in claim 6009.
 */
const WITHOUT_RIGHT = 102;
const WITHOUT_LOGIN = 119;

/**
 * Above status 1, the last update falls four days after the start but never later than today: a
 * claim opened 9 days ago was updated 5 days ago, one opened 2 days ago today. `fields` is spread
 * last and may replace any value here.
 */
export const sampleClaim = (uid: number, cmrUid: number, daysAgo: number, status: number, fields: Fields): Fields => ({
  'dtb-id': 1,
  'lit-uid': uid,
  'cmr-uid': cmrUid,
  'usr-uid': DEMO,
  'lit-info-n1': String(SHELVES.grocery),
  'lit-status': status,
  'lit-start-date': day(-daysAgo),
  'lit-upd-date': day(status > 1 ? -Math.max(daysAgo - 4, 0) : -daysAgo),
  ...fields,
});

/** `lit-type`, `lit-org-type` and the description. */
const COMPLAINTS = [
  [5, 3, 'Six colis de sablés sont arrivés écrasés, la palette avait basculé.\nLe magasin demande un avoir.'],
  [6, 6, 'Le tarif facturé ne tient pas compte de la remise négociée en septembre.'],
  [5, 16, 'Livraison reçue avec quatre jours de retard, après le début du prospectus.'],
  [5, 1, 'Il manque deux colis de confiture d’abricot sur le bon de livraison.'],
  [1, 8, 'Les stop-rayons et l’affiche de la tête de gondole ne sont pas arrivés.'],
  [2, 7, 'Les gratuits de l’opération d’automne manquent à la livraison.'],
  [5, 4, 'Date limite trop courte sur les jus de pomme : moins de trois semaines.'],
  [3, 12, 'La commande a été saisie deux fois, par la télévente et par le magasin.'],
  [8, 20, 'Le chef de rayon souhaite être rappelé au sujet des conditions de reprise.'],
] as const;

/** The claims of the first customer, from `lit-uid` 6001 on: age in days, status, and what sets each apart. */
const ofFirstCustomer = (records: Records): [number, number, Fields?][] => [
  [2, 1],
  [5, 1, { 'lit-invoice-ref': 'FA-0101', 'lit-discount-ref': records.find('order', '1,5011')?.['final-code'] }],
  [9, 2],
  [12, 0, { 'lit-discount-ref': '000001000005026' }],
  [16, 4, { 'lit-close-type': 2 }],
  [21, 1, { 'lit-invoice-ref': 'FA-9999', 'lit-discount-ref': 'CDE-99999' }],
  [26, 1, { 'usr-uid': COLLEAGUE, 'lit-info-n2': MANAGER }],
  [33, 1, { 'usr-uid': COLLEAGUE }],
  [41, 1, { 'lit-info-n2': WITHOUT_LOGIN }],
  [48, 1, { 'lit-info-n2': WITHOUT_RIGHT }],
  [60, 3],
  [75, 999],
  ...Array.from({ length: 13 }, (_, index): [number, number] => [95 + index * 27, index % 4 === 0 ? 3 : 4]),
];

/**
 * Their numbers follow on from the 25 claims of the first customer: 6026 to 6043, below the
 * tickets, which start at 6101.
 */
const OF_OTHER_CUSTOMERS: [cmrUid: number, daysAgo: number, status: number][] = [
  [1002, 1, 1],
  [1002, 70, 4],
  [1003, 14, 1],
  [1003, 38, 2],
  [1003, 220, 1],
  [1008, 7, 1],
  // With these, the claims in progress fill more than a page of the home screen's list.
  ...Array.from({ length: 12 }, (_, index): [number, number, number] => [1351 + index * 2, 18 + index * 13, 1]),
];

/**
 * The orders must be in `records` beforehand: claim 6002 copies the `final-code` of order 1,5011,
 * and stays without a `lit-discount-ref` if that order is not found.
 */
export function sampleClaims(records: Records): Fields[] {
  const claim = (place: number, cmrUid: number, daysAgo: number, status: number, fields?: Fields) => {
    // The nine complaints are dealt out in turn: place 9, claim 6010, gets the first one again.
    const [type, origin, note] = COMPLAINTS[place % COMPLAINTS.length] ?? [];
    // A claim of status 4 ends four days after its start, the same day as its last update: opened
    // 16 days ago, closed 12 days ago. This date is not held back to today, so such a plan should
    // be at least four days old.
    return sampleClaim(6001 + place, cmrUid, daysAgo, status, {
      'lit-info-n2': DEMO,
      'lit-type': type,
      'lit-org-type': origin,
      'lit-note': note,
      'lit-invoice-ref': '',
      'lit-discount-ref': '',
      ...(status === 4 && { 'lit-end-date': day(4 - daysAgo), 'lit-close-type': 1 }),
      ...fields,
    });
  };
  const first = ofFirstCustomer(records).map((plan, place) => claim(place, 1001, ...plan));
  return [...first, ...OF_OTHER_CUSTOMERS.map((plan, place) => claim(first.length + place, ...plan))];
}
