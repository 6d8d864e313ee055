import type { Fields, ServerRecord } from '../records';
import { day } from './days';
import { randomFrom } from './random';

const BRANDS = [
  { 'brd-uid': 1, 'tmk-code': 'BREVAL', 'tmk-name': 'Bréval' },
  { 'brd-uid': 2, 'tmk-code': 'PMATIN', 'tmk-name': 'Petit Matin' },
  { 'brd-uid': 3, 'tmk-code': 'CLOSDAM', 'tmk-name': 'Clos des Dames' },
];

const SIZES = [
  ['150 g', 1.95],
  ['250 g', 2.85],
  ['400 g', 4.1],
  ['lot de 2', 5.2],
  ['format familial', 6.9],
] as const;

/** An EAN-13 of the range that shops use inside their own walls, so that it is nobody's real product. */
export function sampleEan(number: number): string {
  const digits = `2910000${String(number).padStart(5, '0')}`;
  const sum = [...digits].reduce((total, digit, index) => total + Number(digit) * (index % 2 === 0 ? 1 : 3), 0);
  return `${digits}${(10 - (sum % 10)) % 10}`;
}

/** Periods in which a product cannot be sold as usual: a few of each. */
function exception(number: number): Fields {
  if (number % 40 === 7) return { 'end-date': day(-10) };
  if (number % 40 === 17) return { 'start-date': day(20) };
  if (number % 40 === 27) {
    return { 'unavailability-start-date': day(-5), 'unavailability-end-date': day(12) };
  }
  if (number % 40 === 37) return { 'can-order': false };
  if (number % 60 === 50) return { closed: true };
  return {};
}

/** Some five products of each family of the lowest level. */
export function sampleProducts(families: readonly ServerRecord[]): Fields[] {
  const random = randomFrom(11);
  const lowest = families.filter((family) => family.level === 2);
  return lowest.flatMap((family, familyIndex) =>
    SIZES.map(([size, price], index) => {
      const number = familyIndex * SIZES.length + index;
      return {
        'prd-code': `BV${String(10_000 + number)}`,
        name: `${family.name} ${size}`,
        'product-family': family['id-resource'],
        order: number + 1,
        'ean-code': sampleEan(number),
        price: Math.round((price + random.between(0, 9) / 10) * 100) / 100,
        'vat-rate': 5.5,
        ...random.pick(BRANDS),
        'mnf-name': 'Maison Bréval',
        width: random.between(60, 180),
        height: random.between(80, 240),
        depth: random.between(40, 120),
        'net-weight': 0.15 + index * 0.1,
        'gross-weight': 0.18 + index * 0.11,
        'start-date': day(-400),
        'end-date': null,
        'unavailability-start-date': null,
        'unavailability-end-date': null,
        'can-order': true,
        closed: false,
        'cln-start-date': day(-400),
        'cln-end-date': day(400),
        ...exception(number),
      };
    }),
  );
}

/** Each product is delivered in cases. */
export function sampleProductCases(products: readonly ServerRecord[]): Fields[] {
  return products.map((product, index) => ({
    'prdcs-code': `${product['prd-code']}C`,
    'prd-code': product['prd-code'],
    name: product.name,
    'case-count': [6, 8, 10, 12][index % 4],
    price: product.price,
    'can-order': product['can-order'],
    'ean-code': product['ean-code'],
    'prd-ean-code': product['ean-code'],
    'mnf-name': product['mnf-name'],
    'tmk-code': product['tmk-code'],
    'tmk-name': product['tmk-name'],
    order: product.order,
    closed: product.closed,
    'prdfa-order': Math.floor(index / SIZES.length),
    'product-catalog-order': index,
  }));
}
