import { logError } from '../../core/server/envelope';
import { parseIsoDate } from '../../core/values/dates';
import { isOutsideValidityAt, isUnavailableAt } from '../../core/values/validity';
import type { OrderLineRecord } from './orderRecord';
import { fetchProductAvailability } from './orderRequests';
import type { OrderState, ProductAvailability, ProductDict } from './orderState';

const productCodeOf = (line: OrderLineRecord) => line['prd-code'] || line.sku?.['prd-code'];

/**
 * Reads the products of the lines, with `readsAll` also the known ones, and sets each line's `can-order`. A product
 * that cannot be read keeps what was known of it, and its failure stays silent: an order with a withdrawn product must
 * still open, and a save that the server has stored must not look failed.
 */
export async function loadProductDict(
  lines: OrderLineRecord[],
  known: ProductDict,
  readsAll: boolean,
): Promise<ProductDict> {
  const productDict = readsAll ? {} : { ...known };
  const read = async (code: string | undefined) => {
    if (!code || code in productDict) return;
    productDict[code] = await fetchProductAvailability(code).catch((failure) => {
      logError(failure);
      return known[code];
    });
  };
  await Promise.all([...new Set(lines.map(productCodeOf))].map(read));

  for (const line of lines) {
    const product = productDict[productCodeOf(line) ?? ''];
    if (product) line['can-order'] = product['can-order'];
  }
  return productDict;
}

function firstDateInCart(
  { subOrderLines, subOrders, productDict }: OrderState,
  holds: (product: ProductAvailability | undefined, day: Date) => boolean,
): string {
  for (const line of Object.values(subOrderLines)) {
    const date = subOrders[line['id-sub-order']]?.['delivery-date'] ?? '';
    const day = parseIsoDate(date);
    if (day && holds(productDict[line.sku?.['prd-code'] ?? ''], day)) return date;
  }
  return '';
}

/** The day of the first delivery that holds a product which is then out of stock; empty without one. */
export const firstRuptureDateInCart = (state: OrderState) => firstDateInCart(state, isUnavailableAt);

export const firstNotMarketedDateInCart = (state: OrderState) => firstDateInCart(state, isOutsideValidityAt);
