import type { Fields } from '../../records';
import { STREETS, TOWNS } from '../towns';
import { BUYING_GROUP } from './remarkableCustomers';

/** Who is no shop: a buying group, halls where trainings are held, places inside a large store. */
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
  return [
    place(BUYING_GROUP, 'Centrale Bellerive Alpes', { city: 'Lyon', zip: '69007', 'cmrtp-uid': 7 }),
    ...TOWNS.slice(0, 12).map(([city, zip], index) =>
      place(3101 + index, `Salle de formation ${city}`, { city, zip, 'cmrtp-uid': 200 }),
    ),
    ...['Entrée', 'Allée centrale', 'Caisses'].map((name, index) =>
      place(3201 + index, name, { 'cmrtp-uid': 1000, 'lsa-code': 'C001002', surface: 12, city: 'Lyon', zip: '69003' }),
    ),
  ];
}
