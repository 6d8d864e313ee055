/*
 * Attaches leaflets and conditions to promotions 301 and 304, and shop pictures to agreements 4003
 * and 301. The numbers are written out here, so they have to follow the sample promotions and
 * agreements.
 */
import type { Fields, Records } from '../../records';
import { sampleDocument, samplePicture } from './sampleFiles';

const TERMS = [
  { title: 'Conditions de l’opération', lines: ['Trois semaines de mise en avant.', 'La PLV est fournie et reprise.'] },
  {
    title: 'Remises',
    lines: [
      ['Action', 'Colis', 'Remise'],
      ['Tête de gondole', '24', '8 %'],
      ['Îlot central', '48', '12 %'],
    ],
  },
  { title: 'Constat', lines: ['Une photo et les quantités en place, pendant l’animation.'] },
];

/** The leaflets of two promotions, and what was seen in the shops. */
export function marketingMedia(records: Records): Fields[] {
  // `fields` replaces 'dbl-name' only: 'doc-title' stays 'photo-2301.png' for the first leaflet.
  const leaflet = (uid: number, operation: string, name: string, daysAgo: number) =>
    samplePicture(
      { uid, attachedTo: ['MKO', operation], daysAgo, scene: 'display', fields: { 'dbl-name': name } },
      records,
    );
  const terms = (uid: number, operation: string, name: string, daysAgo: number) =>
    sampleDocument({ uid, attachedTo: ['MKO', operation], daysAgo, name, pages: TERMS }, records);
  // Here '1,301' is an agreement, not promotion 301, because the table differs. `cmrUid` has to be
  // that agreement's customer, hence 1008.
  const seen = (uid: number, cmrUid: number, agreement: string) =>
    samplePicture({ uid, cmrUid, attachedTo: ['MKO_CONTRACT', agreement], daysAgo: 4, scene: 'display' }, records);
  return [
    leaflet(2301, '1,301', 'Affiche.png', 13),
    terms(2302, '1,301', 'conditions.v2.pdf', 14),
    terms(2303, '1,304', 'Conditions.pdf', 50),
    leaflet(2304, '1,304', 'Plan d’implantation.png', 55),
    ...[2311, 2312, 2313, 2314, 2315].map((uid) => seen(uid, 1001, '1,4003')),
    seen(2316, 1008, '1,301'),
  ];
}
