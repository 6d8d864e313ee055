import type { Fields } from '../../records';
import { STREETS, TOWNS } from '../towns';
import { BUYING_GROUP } from './remarkableCustomers';

/** A location on the drinks shelf. It is linked to the groceries too, but only in second place. */
export const LOCATION_OF_DRINKS = 3204;

/** The towns of the training halls. One city is written in two ways, and one has a sign that a query must encode. */
const HALL_TOWNS = [['LYON', '69003'], ['Rhône & Saône', '69006'], ...TOWNS.slice(2, 12)];

/** Customers that are no shops: a buying group, halls where trainings are held, places inside a large store. */
export function otherCustomers(): Fields[] {
  const place = (uid: number, name: string, fields: Fields): Fields => ({
    'cmr-uid': uid,
    code: `X${uid}`,
    name,
    'address-1': STREETS[uid % STREETS.length],
    'is-customer': 0,
    'is-supplier': 0,
    'is-internal': 0,
    prospect: 0,
    deleted: false,
    ...fields,
  });
  const location = (uid: number, name: string, rights?: Fields) =>
    place(uid, name, {
      'cmrtp-uid': 1000,
      'lsa-code': 'C001002',
      'registered-name': name,
      surface: 12,
      city: 'Lyon',
      zip: '69003',
      ...rights,
    });
  return [
    place(BUYING_GROUP, 'Centrale Bellerive Alpes', { city: 'Lyon', zip: '69007', 'cmrtp-uid': 7 }),
    ...HALL_TOWNS.map(([city, zip], index) =>
      place(3101 + index, `Salle de formation ${city}`, { city, zip, 'cmrtp-uid': 200 }),
    ),
    location(3201, 'Entrée', { '@can-media': 'true' }),
    location(3202, 'Allée centrale', { '@can-media': 'true' }),
    location(3203, 'Caisses', { '@can-media': 'false' }),
    location(LOCATION_OF_DRINKS, 'Cave à vins'),
  ];
}
