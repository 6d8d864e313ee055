import { appStore } from '../../../core/store/appStore';
import { addSubOrder, deleteSubOrder, editSubOrder, setOrderValue, sortSubOrders } from '../../editing/orderSlice';
import { newSubOrder, type OrderState } from '../../editing/orderState';
import type { OrderEntry } from './OrderEntry';
import { priceAndStore, storeNewDeliveries } from './orderSaving';

/** The order's deliveries, the earliest first. */
export const deliveriesOf = ({ orders, subOrders }: OrderState, idOrder: string) =>
  orders[idOrder]?.['sub-order'].map((key) => subOrders[key]).filter((delivery) => delivery !== undefined) ?? [];

export function selectedDelivery(order: OrderState, idOrder: string, selectedDate: string) {
  const deliveries = deliveriesOf(order, idOrder);
  return deliveries.find((delivery) => delivery['delivery-date'] === selectedDate) ?? deliveries[0];
}

const deliveryOnDisplay = ({ order, idOrder, state }: OrderEntry) =>
  selectedDelivery(order, idOrder, state.selectedDate);

const hasDeliveryOn = ({ order, idOrder }: OrderEntry, date: string) =>
  deliveriesOf(order, idOrder).some((delivery) => delivery['delivery-date'] === date);

/** Opens a dialog when the day already has a delivery, since it can have only one. Tells whether it did. */
function refuseSameDate(entry: OrderEntry, date: string): boolean {
  const isTaken = hasDeliveryOn(entry, date);
  if (isTaken) entry.set({ isSameDateDialogOpen: true });
  return isTaken;
}

/** Adds a delivery and saves the order. The former day stays selected until the new delivery exists. */
export async function addDelivery(entry: OrderEntry, date: string): Promise<void> {
  if (refuseSameDate(entry, date)) return;
  entry.set({ selectedDate: deliveryOnDisplay(entry)?.['delivery-date'] ?? '' });
  await entry.run(async () => {
    await priceAndStore(entry);
    entry.keep(addSubOrder(newSubOrder(date, entry.header?.date ?? '', entry.idOrder)), sortSubOrders(entry.idOrder));
    try {
      await storeNewDeliveries(entry);
    } finally {
      if (hasDeliveryOn(entry, date)) entry.set({ selectedDate: date });
      // Without the new delivery the draft holds nothing unsaved: all else was saved a moment ago.
      else if (!entry.isOver) entry.draft.forget();
    }
  });
}

/** Gives the delivery on display another day; the next save carries it. */
export function moveDelivery(entry: OrderEntry, date: string): void {
  const delivery = deliveryOnDisplay(entry);
  if (refuseSameDate(entry, date) || !delivery) return;
  const { useOnlySubOrder0 } = appStore.getState().user.config.order;
  const isMoved = entry.change(
    editSubOrder({ ...delivery, 'delivery-date': date }),
    sortSubOrders(entry.idOrder),
    ...(useOnlySubOrder0 ? [setOrderValue({ id: entry.idOrder, accessor: 'delivery-date', value: date })] : []),
  );
  if (isMoved) entry.set({ selectedDate: date });
}

/** Takes the delivery on display away with its lines, and shows the one before it. */
export function deleteDelivery(entry: OrderEntry): void {
  const deliveries = deliveriesOf(entry.order, entry.idOrder);
  const delivery = deliveryOnDisplay(entry);
  if (!delivery || !entry.change(deleteSubOrder(delivery))) return;
  entry.set({ selectedDate: deliveries[deliveries.indexOf(delivery) - 1]?.['delivery-date'] ?? '' });
}
