import { toArray } from '../../core/server/envelope';
import { omitKeys } from '../../core/values/objects';
import type { OrderRecord, SubOrderRecord } from './orderRecord';
import { type OrderHeaderEntry, type OrderState, subOrderLinesOf } from './orderState';

/** The relations that the header holds, in the order in which they are posted. */
const headerRelations = [
  'customer',
  'customer-delivered',
  'customer-payed',
  'customer-invoiced',
  'orf-model',
  'user-data',
] as const;

const rebuiltRelations = [...headerRelations, 'order-line', 'sub-order'] as const;

/** Keys that the app adds to lines and deliveries; the server does not know them. */
const keyFields = ['id-order', 'id-order-line', 'id-sub-order', 'id-sub-order-line'] as const;

const stripOrderLineHelperKeys = (lines: object[]) => lines.map((line) => omitKeys(line, keyFields));

function denormaliseSubOrders(loaded: OrderRecord, header: OrderHeaderEntry, state: OrderState): SubOrderRecord[] {
  return Object.values(state.subOrders).map((subOrder) => ({
    ...omitKeys(subOrder, [...keyFields, 'order-line']),
    'orf-uid': loaded['orf-uid'],
    'dtb-id': loaded['dtb-id'],
    'orf-id': subOrder['orf-id'] < 0 ? null : subOrder['orf-id'],
    'cmrcn-dtb-id': header['cmrcn-dtb-id'],
    'cmrcn-uid': header['cmrcn-uid'],
    'cmr-delivered-uid': header['cmr-delivered-uid'],
    'cmr-payed-uid': header['cmr-payed-uid'],
    'cmr-invoiced-uid': header['cmr-invoiced-uid'],
    resource: stripOrderLineHelperKeys(subOrderLinesOf(subOrder, state.subOrderLines)),
  }));
}

/** The record to post: the edited state over the order as it was last read, whose other members go back unchanged. */
export function denormaliseOrder(loaded: OrderRecord, state: OrderState): OrderRecord {
  const header = state.orders[loaded['id-resource']];
  // Posted without its lines, the order would lose them.
  if (!header) throw new Error(`The order ${loaded['id-resource']} is not the one being edited`);
  const others = toArray(loaded.resource as { '@rel'?: string }[]).filter(
    (related) => !rebuiltRelations.some((rel) => rel === related?.['@rel']),
  );
  return {
    ...loaded,
    ...omitKeys(header, ['@can-modify', '@can-validate', ...rebuiltRelations]),
    resource: [
      ...others,
      ...denormaliseSubOrders(loaded, header, state),
      ...stripOrderLineHelperKeys(Object.values(state.orderLines)),
      ...headerRelations.map((rel) => header[rel] ?? null),
    ],
  };
}
