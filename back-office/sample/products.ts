import type { Fields, ServerRecord } from '../records';
import { day } from './days';
import { randomFrom } from './random';

const BRANDS = [
  { 'brd-uid': 1, 'tmk-code': 'BREVAL', 'tmk-name': 'Bréval' },
  { 'brd-uid': 2, 'tmk-code': 'PMATIN', 'tmk-name': 'Petit Matin' },
  { 'brd-uid': 3, 'tmk-code': 'CLOSDAM', 'tmk-name': 'Clos des Dames' },
];

type Size = readonly [name: string, price: number, grams: number];

const SIZES: Size[] = [
  ['150 g', 1.95, 150],
  ['250 g', 2.85, 250],
  ['400 g', 4.1, 400],
  ['lot de 2', 5.2, 500],
  ['format familial', 6.9, 750],
];

/** Sizes that only the first department has: with them it fills more than two pages of the catalogue. */
const FURTHER_SIZES: Size[] = [
  ['sachet de poche', 0.9, 40],
  ['étui de 6', 2.2, 180],
  ['étui de 12', 3.9, 360],
  ['bio 200 g', 3.4, 200],
  ['sans gluten', 3.8, 160],
  ['boîte métal', 8.5, 450],
  ['coffret des fêtes', 11.9, 600],
  ['lot de 3', 7.4, 750],
  ['vrac 1 kg', 9.8, 1000],
];

/** The numbers of two products that are not as usual. */
const ENDS_TODAY = 181;
const WITHOUT_DETAILS = 182;

const NO_DETAILS = ['brd-uid', 'tmk-code', 'tmk-name', 'width', 'height', 'depth', 'net-weight', 'gross-weight'];

/** An EAN-13 of the range that shops use inside their own walls, so that it is nobody's real product. */
export function sampleEan(number: number): string {
  const digits = `2910000${String(number).padStart(5, '0')}`;
  const sum = [...digits].reduce((total, digit, index) => total + Number(digit) * (index % 2 === 0 ? 1 : 3), 0);
  return `${digits}${(10 - (sum % 10)) % 10}`;
}

/** The members that set a product apart, above all a period in which it cannot be sold: a few of each. */
function exception(number: number): Fields {
  if (number === ENDS_TODAY) return { 'end-date': day(0) };
  if (number === WITHOUT_DETAILS) return Object.fromEntries(NO_DETAILS.map((member) => [member, undefined]));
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
  const firstRanges = families.filter((range) => range['id-resource-up'] === families[0]?.['id-resource']);
  const ofFirstDepartment = lowest.filter((family) =>
    firstRanges.some((range) => range['id-resource'] === family['id-resource-up']),
  );
  const inSizes = (some: ServerRecord[], sizes: Size[]) =>
    some.flatMap((family) => sizes.map((size) => ({ family, size })));
  return [...inSizes(lowest, SIZES), ...inSizes(ofFirstDepartment, FURTHER_SIZES)].map(
    ({ family, size: [size, price, grams] }, number) => ({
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
      'net-weight': grams,
      'gross-weight': Math.round(grams * 1.1) + 10,
      'start-date': day(-400),
      'end-date': null,
      'unavailability-start-date': null,
      'unavailability-end-date': null,
      'can-order': true,
      closed: false,
      'cln-start-date': day(-400),
      'cln-end-date': day(400),
      ...exception(number),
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
    // Large packs cost less by the case.
    price: String(product.name).endsWith('1 kg') ? Math.round(Number(product.price) * 90) / 100 : product.price,
    'can-order': product['can-order'],
    'ean-code': product['ean-code'],
    'prd-ean-code': product['ean-code'],
    'mnf-name': product['mnf-name'],
    'tmk-code': product['tmk-code'],
    'tmk-name': product['tmk-name'],
    order: product.order,
    closed: product.closed,
    'prdfa-order': Number(String(product['product-family']).split(',')[1]),
    'product-catalog-order': index,
  }));
}
