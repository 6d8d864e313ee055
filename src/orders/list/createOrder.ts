import { notify } from '../../core/page/notify';
import { logError } from '../../core/server/envelope';
import { failureText } from '../../core/server/failureKinds';
import { translator } from '../../core/translator';
import { addOrderToBreadcrumbs } from '../editing/orderHistory';
import type { OrderRecord } from '../editing/orderRecord';
import { type NewOrder, postNewOrder } from './orderListRequests';

/** The new order, which then stands first in the saved lists. A failure is told, and gives null. */
export async function createOrder(values: NewOrder): Promise<OrderRecord | null> {
  try {
    const order = await postNewOrder(values);
    addOrderToBreadcrumbs(order, values['cmr-uid']);
    return order;
  } catch (failure) {
    logError(failure);
    notify('error', failureText(failure, { failed: translator.t('order-creation-error') }));
    return null;
  }
}
