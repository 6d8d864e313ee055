import { withFailureText } from '../../core/server/failureKinds';
import { translator } from '../../core/translator';
import { addOrderToBreadcrumbs } from '../editing/orderHistory';
import type { OrderRecord } from '../editing/orderRecord';
import { type NewOrder, postNewOrder } from './orderListRequests';

/** The new order, which then stands first in the saved lists. */
export async function createOrder(values: NewOrder): Promise<OrderRecord> {
  const order = await withFailureText(postNewOrder(values), { failed: translator.t('order-creation-error') });
  addOrderToBreadcrumbs(order, values['cmr-uid']);
  return order;
}
