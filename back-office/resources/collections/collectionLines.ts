/*
 * Makes, trims and shows the product lines of a store check. `firstLines` chooses the products a
 * new check begins with, and `keptLine` reduces a posted line to its product code, order and
 * measures. Names, prices and the like are looked up again by `shownLine` at each reading, so they
 * follow the product. `alertOf` draws the alerts from the stored measures alone.
 */
import type { Fields, Records, ServerRecord } from '../../records';
import { MODELS } from './collectionTypes';

const MEASURES = [
  ...Array.from({ length: 30 }, (_, index) => `value${index + 1}`),
  ...Array.from({ length: 5 }, (_, index) => `va${index + 1}`),
];
/**
 * Gives every line the full set of measures when shown, null where nothing was stored.
 */
const NOT_MEASURED = Object.fromEntries(MEASURES.map((measure) => [measure, null]));

/** The colour of each brand by its `brd-uid`, red in the low byte. */
const BRAND_COLOURS: Record<number, number> = { 1: 0x3d8fe0, 2: 0x5aa03c, 3: 0x8c2a7c, 4: 0xb06a19 };

/** The members of a posted line that are stored. The rest follows from the line's product. */
export const keptLine = (sent: Fields): Fields =>
  Object.fromEntries(['prd-code', 'order', ...MEASURES].map((member) => [member, sent[member] ?? null]));

/** The lines that a check starts with: the brand's products of that day, or one of them for each family. */
export function firstLines(check: Fields, records: Records): Fields[] {
  // Days are compared as texts, which needs them written year first. A product without a start or
  // end day takes the check's own day there and so passes.
  const date = String(check.date);
  const range = records
    .all('product')
    .filter((product) => product['brd-uid'] === check['brd-uid'])
    .filter((product) => String(product['cln-start-date'] ?? date) <= date)
    .filter((product) => String(product['cln-end-date'] ?? date) >= date);
  const products =
    check['clntp-uid'] === MODELS.families
      ? [...new Map(range.map((product) => [product['product-family'], product])).values()]
      : range;
  // `order` counts from 0 and repeats every five lines: 0 to 2 have both values at 1, 3 has only
  // `value2`, and 4 has neither.
  return products.map((product, order) => ({
    'prd-code': product['prd-code'],
    order,
    value2: order % 5 === 4 ? 0 : 1,
    value30: order % 5 < 3 ? 1 : 0,
  }));
}

function productFields(product: ServerRecord): Fields {
  // The flags follow from the product's order, so they are the same at each reading. Order 14 at a
  // price of 2 gives a competitor (14 % 11 is 3), priority 2 and a target of 2.59: 26 tenths, less
  // one cent.
  const number = Number(product.order);
  return {
    'prd-name': product.name,
    'prd-ean-code': product['ean-code'],
    'mnf-name': product['mnf-name'],
    'mnf-competitor': Number(number % 11 === 3),
    'tmk-name': product['tmk-name'],
    'tmk-color': BRAND_COLOURS[Number(product['brd-uid'])],
    'prd-target': number % 4 === 0 ? null : (Math.round(Number(product.price) * 13) * 10 - 1) / 100,
    'prd-strategy': Number(number % 6 === 1),
    'prd-preorder': Number(number % 9 === 2),
    'prd-com-priority': number % 3,
    'prd-width': product.width,
  };
}

/** A stored line as it is sent to the client. */
export function shownLine(line: Fields, check: ServerRecord, records: Records, withFamily: boolean): Fields {
  const code = line['prd-code'];
  const product = records.find('product', code);
  const family = withFamily && records.find('product-family', product?.['product-family']);
  // Later members win: nulls first, then the product, then the stored line. A line whose product
  // is not found is still sent, without the product's members.
  return {
    '@rel': 'collection-product',
    '@href': `/collection/${check['id-resource']}/product/${code}`,
    id: `product,${code}`,
    'id-resource': code,
    'dtb-id': check['dtb-id'],
    uid: check.uid,
    ...NOT_MEASURED,
    ...(product && productFields(product)),
    ...line,
    ...(family && { resource: { ...family, '@rel': 'prd-family' } }),
  };
}

export function alertOf(line: Fields): Fields {
  // Only the number 1 or 0 counts, so a null measure raises nothing. With `value2` and `value30`
  // at 1, a `value1` of 0 sets `Alerte_DN_1`, but null does not.
  const isRequired = line.value2 === 1 && line.value30 === 1;
  const isPresent = line.value1 === 1;
  return {
    PrdCode: line['prd-code'],
    NPLLevel: Number(line.value2 === 1),
    ClnPrdValue30: Number(line.value30 === 1),
    Alerte_DN_1: Number(isRequired && line.value1 === 0),
    Alerte_DN_2: Number(!isRequired && isPresent && line.value2 === 1),
    Alerte_DN_3: Number(!isRequired && isPresent && line.value2 !== 1),
    Alerte_OOS_1: Number(isRequired && isPresent && line.value5 === 1),
  };
}
