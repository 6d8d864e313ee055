/*
 * Makes the products that are kept for store checks: 600 of brand 4, spread over the lowest
 * families, and four of brand 1 that are there to be scanned. The product's number decides its
 * code, barcode, price and width, so the two groups need number ranges that don't meet.
 */
import type { Fields, ServerRecord } from '../../records';
import { day } from '../days';
import { sampleEan } from '../products';

const LONG_RANGE = 600;
const VARIETIES = ['classique', 'bio', 'sans gluten', 'dégustation', 'édition de Noël', 'mini'];
const WEIGHTS = ['125 g', '300 g', '500 g'];

/** A product for store checks only: being `closed` keeps it out of catalogues and orders. */
const checkedProduct = (number: number, name: string, family: ServerRecord | undefined): Fields => ({
  'prd-code': `BV${10_000 + number}`,
  name,
  'product-family': family?.['id-resource'],
  order: number + 1,
  'ean-code': sampleEan(number),
  price: 1.5 + (number % 45) / 10,
  'vat-rate': 5.5,
  'mnf-name': 'Maison Bréval',
  width: 60 + (number % 12) * 10,
  'can-order': false,
  closed: true,
  'cln-start-date': day(-400),
  'cln-end-date': day(400),
});

/** Products that only store checks meet: a brand with a very long range, and one for each outcome of a scan. */
export function sampleCheckedProducts(families: readonly ServerRecord[]): Fields[] {
  // Level 2 is taken as the lowest level of the families. Rounding up fills the families one after
  // another, and the last ones may get fewer products or none.
  const lowest = families.filter((family) => family.level === 2);
  const perFamily = Math.ceil(LONG_RANGE / lowest.length);
  const longRange = Array.from({ length: LONG_RANGE }, (_, index) => {
    const family = lowest[Math.floor(index / perFamily)];
    const rank = index % perFamily;
    // The six varieties go round once for each weight: rank 7 is "bio 300 g". That makes 18 names
    // in a family, so 600 products need at least 34 families of level 2; with fewer, a rank finds
    // no weight.
    const name = `${family?.name} ${VARIETIES[rank % VARIETIES.length]} ${WEIGHTS[Math.floor(rank / VARIETIES.length)]}`;
    return { ...checkedProduct(20_001 + index, name, family), 'brd-uid': 4, 'tmk-name': 'Grand Comptoir' };
  });
  // Their codes run from BV19001 to BV19004, and the sample checks leave out lines by the prefix
  // BV190. The second product left its range 30 days ago; the fourth bears the barcode of the
  // third, so that one code stands for two products.
  const forScans = [
    checkedProduct(9001, 'Palets bretons 125 g', lowest[0]),
    { ...checkedProduct(9002, 'Sablés de l’été 200 g', lowest[0]), 'cln-end-date': day(-30) },
    checkedProduct(9003, 'Galettes fines 100 g', lowest[0]),
    { ...checkedProduct(9004, 'Galettes fines 100 g, nouvelle recette', lowest[0]), 'ean-code': sampleEan(9003) },
  ];
  return [...forScans.map((product) => ({ ...product, 'brd-uid': 1, 'tmk-name': 'Bréval' })), ...longRange];
}
