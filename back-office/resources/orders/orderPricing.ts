/*
 * Recomputes the amounts of an order from the quantities in its deliveries. Each line is matched
 * with its case and unit price and priced by itself; then the lines are totalled per delivery and
 * for the order, and those sharing an id are merged into one "order-line". The result is a new
 * object. The order's former "order-line"s are read before they are replaced, since they may be
 * the last source of a name or price.
 */
import { toList } from '../../lists';
import type { Fields, Records } from '../../records';

/** Below this amount delivery costs money, and a validation asks first. */
export const FREE_DELIVERY_FROM = 150;

const SUMMED = ['ordered-qty', 'returned-qty', 'free-qty', 'free2-qty', 'free3-qty', 'price', 'total-ht-price'];

/** The quantities that follow a delivery. Null until something is known. */
const FOLLOWED = ['delivered-qty', 'waiting-qty', 'aband-qty'];

/** Rounds an amount to cents. Halves go up, also where the binary fraction lies a hair below. */
const cents = (amount: number) => Math.round(Number((amount * 100).toFixed(6))) / 100;

/**
 * Missing, null and unreadable values all count as 0, so sums never turn into NaN.
 */
export const numberIn = (record: Fields | undefined, member: string) => Number(record?.[member]) || 0;

const sum = (lines: Fields[], member: string) =>
  cents(lines.reduce((total, line) => total + numberIn(line, member), 0));

export const modelCodeOf = (order: Fields, records: Records) => records.find('order-model', order['orfmd-uid'])?.code;

export const linesOf = (subOrder: Fields | undefined) => toList(subOrder?.resource);

/** The discounts and free goods that the maker grants by himself. */
function grants(ordered: number, modelCode: unknown) {
  // For example, 30 ordered pieces earn 5 percent and 2 free ones (30 / 12, rounded down). An
  // opening order adds 3 percent and one more free piece.
  const isOpening = modelCode === 'OPENING' && ordered > 0;
  return {
    'discount1-percent': ordered >= 60 ? 10 : ordered >= 24 ? 5 : 0,
    'discount2-percent': isOpening ? 3 : 0,
    'free-qty': Math.floor(ordered / 12),
    'free2-qty': isOpening ? 1 : 0,
  };
}

function pricedLine(line: Fields, sku: Fields, unitPrice: number, modelCode: unknown): Fields {
  const ordered = numberIn(line, 'ordered-qty');
  const returned = numberIn(line, 'returned-qty');
  // A return earns no discounts or free goods, whatever its quantity.
  const granted = grants(modelCode === 'RETURN' ? 0 : ordered, modelCode);
  const manualDiscount = numberIn(line, 'discount3-percent');
  const price = unitPrice * (ordered + returned);
  // Applied one after the other, not added up: 100 less 10, 3 and 20 percent goes to 90, 87.30 and
  // 69.84, where a sum of 33 percent would give 67. Only the result is rounded.
  const discounts = [granted['discount1-percent'], granted['discount2-percent'], manualDiscount];
  return {
    '@rel': 'order-line',
    'orfln-id': line['orfln-id'],
    'prdcs-code': line['prdcs-code'],
    'prd-code': sku['prd-code'],
    'ean-code': sku['ean-code'],
    'ordered-qty': ordered,
    'returned-qty': returned,
    ...Object.fromEntries(FOLLOWED.map((member) => [member, line[member] ?? null])),
    ...granted,
    'free3-qty': numberIn(line, 'free3-qty'),
    'discount3-percent': manualDiscount,
    'std-price': unitPrice,
    price: cents(price),
    'total-ht-price': cents(discounts.reduce((amount, percent) => amount * (1 - percent / 100), price)),
  };
}

function orderLine(parts: Fields[], sku: Fields): Fields {
  // A member that is null in all parts stays null, taken from the first part; a sum would turn
  // "not known yet" into 0. Once one part has a value, the others count as 0.
  const known = FOLLOWED.filter((member) => parts.some((part) => part[member] !== null));
  const sums = [...SUMMED, ...known].map((member) => [member, sum(parts, member)]);
  return { ...parts[0], ...Object.fromEntries(sums), resource: { ...sku, '@rel': 'sku' } };
}

/**
 * The order with all its amounts, which follow from the lines of its "sub-order"s alone. A case that the maker has
 * withdrawn keeps name and price from the order's former "order-line"s.
 */
export function pricedOrder(order: Fields, records: Records): Fields {
  const modelCode = modelCodeOf(order, records);
  const formerLine = (line: Fields) =>
    toList(order['order-line']).find((former) => former['prdcs-code'] === line['prdcs-code']);
  // Tries the current case, then the one kept in the former line, then an empty one, so that later
  // lookups find a record in any case.
  const skuOf = (line: Fields) => records.find('prd-case', line['prdcs-code']) ?? linesOf(formerLine(line))[0] ?? {};
  // The sign of the order's discount does not matter: 5 and -5 both turn 200 into 190.
  const total = (lines: Fields[]) =>
    cents(sum(lines, 'total-ht-price') * (1 - Math.abs(numberIn(order, 'discount-percent')) / 100));

  const subOrders = toList(order['sub-order']).map((subOrder) => {
    const lines = linesOf(subOrder).map((line) => {
      const sku = skuOf(line);
      const product = records.find('product', sku['prd-code']);
      // The current price of the product wins, so saving an old order again can change its
      // amounts. The former price serves only when the product is gone.
      const unitPrice = product ? numberIn(product, 'price') : numberIn(formerLine(line), 'std-price');
      return pricedLine(line, sku, unitPrice, modelCode);
    });
    return {
      'dtb-id': order['dtb-id'],
      'orf-uid': order['orf-uid'],
      'orf-id': subOrder['orf-id'],
      status: order.status,
      date: order.date,
      'delivery-date': subOrder['delivery-date'],
      price: total(lines),
      resource: lines,
    };
  });

  const lines = subOrders.flatMap(linesOf);
  // One entry per line id, in the order in which the ids first appear. Parts that share an id must
  // be of the same case, because the case is looked up from just one of them.
  const firsts = new Map(lines.map((line) => [line['orfln-id'], line]));
  // Totalled from the lines, not from the delivery prices, which are already rounded. Two
  // deliveries of 0.05 less 10 percent are 0.05 each, but the order is 0.09.
  const price = total(lines);
  return {
    ...order,
    price,
    'info-n2': price < FREE_DELIVERY_FROM ? 15 : 0,
    'sub-order': subOrders,
    'order-line': [...firsts].map(([id, line]) =>
      orderLine(
        lines.filter((part) => part['orfln-id'] === id),
        skuOf(line),
      ),
    ),
  };
}
