/*
 * Gives each large shop four rows per top-level family, one for each stratum, with flags for the
 * declared and the observed one. Both follow from the customer's number and the family's place, so
 * nothing is drawn at random.
 */
import type { Fields, ServerRecord } from '../../records';
import { firstShelfOf } from './shelfLinks';

const STRATA = ['Vitrine', 'Premium', 'Cœur de gamme', 'Essentiel'];

/** Strata of large shops; declared and observed agree, differ or are missing, from family to family. */
export function sampleCategories(customers: readonly ServerRecord[], families: readonly ServerRecord[]): Fields[] {
  const departments = families.filter((family) => family.level === 0);
  const shops = customers.filter((customer) => customer['is-customer'] === 1 && Number(customer['cmrtp-uid']) <= 2);
  return shops.flatMap((customer) => {
    const uid = Number(customer['cmr-uid']);
    const shelf = firstShelfOf(customer);
    return departments.flatMap((family, familyIndex) => {
      // There are four strata but five remainders: 4 matches no row, and so the value is missing.
      const declared = (uid + familyIndex) % 5;
      // Families at even places agree. For shop 1001 the family at place 1 declares 1002 % 5 = 2,
      // "Cœur de gamme", but is observed at 1003 % 5 = 3, "Essentiel".
      const real = familyIndex % 2 === 0 ? declared : (uid + 2 * familyIndex) % 5;
      return STRATA.map((name, index) => ({
        'cmr-uid': uid,
        'slf-uid': shelf,
        'prdfa-dtb-id': family['dtb-id'],
        'prdfa-uid': family['prdfa-uid'],
        'prdfa-name': family.name,
        'cca-uid': index + 1,
        'cca-name': name,
        declared: index === declared,
        real: index === real,
      }));
    });
  });
}
