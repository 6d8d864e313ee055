import type { Records } from '../../../back-office/records';
import { pricedOrder } from '../../../back-office/resources/orders/orderPricing';
import { day } from '../../../back-office/sample/days';

/** Adds an order of that many cases, twelve of each on three deliveries. Returns its path. */
export function addLargeOrder(records: Records, cases: number): string {
  const lines = records
    .all('prd-case')
    .slice(0, cases)
    .map((productCase, index) => ({
      'orfln-id': index + 1,
      'prdcs-code': productCase['prdcs-code'],
      'ordered-qty': 12,
    }));
  const subOrders = [1, 2, 3].map((id) => ({ 'orf-id': id, 'delivery-date': day(7 * id), resource: lines }));
  const order = records.add('order', {
    ...records.find('order', '1,5001'),
    'orf-uid': undefined,
    'sub-order': subOrders,
  });
  return Object.assign(order, pricedOrder(order, records))['@href'];
}
