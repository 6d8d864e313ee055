import { withFailureText } from '../../core/server/failureKinds';
import { translator } from '../../core/translator';
import { addOrderToBreadcrumbs } from '../editing/orderHistory';
import type { OrderRecord } from '../editing/orderRecord';
import { type NewOrder, postNewOrder } from './orderListRequests';

/** Creates an order, and adds it at the top of the lists that earlier screens left in the history. */
export async function createOrder(values: NewOrder): Promise<OrderRecord> {
  const order = await withFailureText(postNewOrder(values), { failed: translator.t('order-creation-error') });
  addOrderToBreadcrumbs(order, values['cmr-uid']);
  return order;
}
