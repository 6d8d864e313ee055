import { createSlice, current, freeze, type PayloadAction } from '@reduxjs/toolkit';
import { type RootState, rootReducer, useAppSelector } from '../../core/store/appStore';
import { toDate } from '../../core/values/dates';
import { omitKeys } from '../../core/values/objects';
import { aggregateOrderLine, orderTotal, quantityFields } from './orderAmounts';
import type { OrderFields } from './orderRecord';
import {
  findOrderLineByPrdcsCode,
  initialOrderState,
  type NewSubOrder,
  type OrderHeaderEntry,
  type OrderLineEntry,
  type OrderState,
  orderKeyOf,
  type SubOrderEntry,
  type SubOrderLineEntry,
  subOrderLinesOf,
} from './orderState';

declare module '../../core/store/appStore' {
  interface LaterSlices {
    order: OrderState;
  }
}

export type NewSubOrderLine = Omit<SubOrderLineEntry, 'orfln-id' | 'id-order-line' | 'id-sub-order-line'>;

interface HeaderValue {
  id: string;
  accessor: keyof OrderFields;
  value: unknown;
}

const nextOrderLineId = (lines: OrderLineEntry[]) => Math.max(0, ...lines.map((line) => line['orfln-id'])) + 1;

const nextSubOrderId = (subOrders: SubOrderEntry[]) => Math.min(0, ...subOrders.map((each) => each['orf-id'])) - 1;

function dropKey(keys: string[] | undefined, key: string) {
  const position = keys?.indexOf(key) ?? -1;
  if (position >= 0) keys?.splice(position, 1);
}

// Sums read `current(state)`: going through the draft would make a proxy of each of several hundred lines at every tap.

function recompute(state: OrderState, idOrder: string, idSubOrder = '') {
  const { orderLines, subOrders, subOrderLines } = current(state);
  const order = state.orders[idOrder];
  const subOrder = state.subOrders[idSubOrder];
  const discount = order?.['discount-percent'];
  if (subOrder) subOrder.price = orderTotal(subOrderLinesOf(subOrders[idSubOrder], subOrderLines), discount);
  if (order) order.price = orderTotal(Object.values(orderLines), discount);
}

/** Sums the order line again from its deliveries, or deletes it when no delivery holds it any more. */
function rebuildOrderLine(state: OrderState, { 'id-order': idOrder, 'id-order-line': key }: OrderLineEntry) {
  const rebuilt = aggregateOrderLine(key, current(state));
  if (rebuilt) state.orderLines[key] = rebuilt;
  else {
    delete state.orderLines[key];
    dropKey(state.orders[idOrder]?.['order-line'], key);
  }
}

function storeSubOrderLine(state: OrderState, line: SubOrderLineEntry) {
  // Replaced whole and frozen: as a draft, the hundreds of lines would be copied again for each sum.
  state.subOrderLines = freeze({ ...current(state).subOrderLines, [line['id-sub-order-line']]: freeze(line, true) });
  rebuildOrderLine(state, line);
  recompute(state, line['id-order'], line['id-sub-order']);
}

function removeSubOrderLine(state: OrderState, line: SubOrderLineEntry) {
  delete state.subOrderLines[line['id-sub-order-line']];
  dropKey(state.subOrders[line['id-sub-order']]?.['order-line'], line['id-sub-order-line']);
  rebuildOrderLine(state, line);
}

const orderSlice = createSlice({
  name: 'order',
  initialState: initialOrderState,
  reducers: {
    resetOrderState: () => initialOrderState,
    setOrderState: (_state, { payload }: PayloadAction<OrderState>) => payload,
    setOrderIsReturn(state, { payload }: PayloadAction<boolean>) {
      state.isReturn = payload;
    },

    setOrder(state, { payload }: PayloadAction<OrderHeaderEntry>) {
      state.orders[orderKeyOf(payload)] = { ...payload };
      recompute(state, orderKeyOf(payload));
    },
    setOrderValue(state, { payload: { id, accessor, value } }: PayloadAction<HeaderValue>) {
      const order = state.orders[id];
      if (order) Object.assign(order, { [accessor]: value });
    },

    addSubOrder(state, { payload }: PayloadAction<NewSubOrder>) {
      const id = nextSubOrderId(Object.values(state.subOrders));
      const key = `${payload['id-order']},${id}`;
      state.subOrders[key] = { ...payload, 'orf-id': id, 'id-sub-order': key };
      state.orders[payload['id-order']]?.['sub-order'].push(key);
      recompute(state, payload['id-order'], key);
    },
    editSubOrder(state, { payload }: PayloadAction<SubOrderEntry>) {
      state.subOrders[payload['id-sub-order']] = { ...payload };
      recompute(state, payload['id-order'], payload['id-sub-order']);
    },
    deleteSubOrder(state, { payload }: PayloadAction<SubOrderEntry>) {
      for (const line of subOrderLinesOf(payload, current(state).subOrderLines)) removeSubOrderLine(state, line);
      delete state.subOrders[payload['id-sub-order']];
      dropKey(state.orders[payload['id-order']]?.['sub-order'], payload['id-sub-order']);
      recompute(state, payload['id-order']);
    },
    sortSubOrders(state, { payload: idOrder }: PayloadAction<string>) {
      const dayOf = (key: string) => +toDate(state.subOrders[key]?.['delivery-date'] ?? '');
      state.orders[idOrder]?.['sub-order'].sort((first, second) => dayOf(first) - dayOf(second));
    },

    /** Adds a product case to a delivery. It has one order line, whose id its lines in all deliveries share. */
    addSubOrderLine(state, { payload }: PayloadAction<NewSubOrderLine>) {
      const orderLines = Object.values(current(state).orderLines);
      const known = findOrderLineByPrdcsCode(payload['prdcs-code'], orderLines);
      const id = known?.['orfln-id'] ?? nextOrderLineId(orderLines);
      const line = {
        ...payload,
        'orfln-id': id,
        'id-order-line': known?.['id-order-line'] ?? `${payload['id-order']},${id}`,
        'id-sub-order-line': `${payload['id-sub-order']},${id}`,
      };
      if (!known) {
        state.orderLines[line['id-order-line']] = omitKeys(line, ['id-sub-order', 'id-sub-order-line', 'prd-code']);
        state.orders[line['id-order']]?.['order-line'].push(line['id-order-line']);
      }
      state.subOrders[line['id-sub-order']]?.['order-line'].push(line['id-sub-order-line']);
      storeSubOrderLine(state, line);
    },
    editSubOrderLine(state, { payload }: PayloadAction<SubOrderLineEntry>) {
      storeSubOrderLine(state, payload);
    },
    editQtySubOrderLine(state, { payload: { id, newQty } }: PayloadAction<{ id: string; newQty: number }>) {
      const line = current(state).subOrderLines[id];
      if (line)
        storeSubOrderLine(state, { ...line, ...quantityFields(newQty, line['std-price'] ?? 0, state.isReturn) });
    },
    deleteSubOrderLine(state, { payload: key }: PayloadAction<string>) {
      const line = current(state).subOrderLines[key];
      if (!line) return;
      removeSubOrderLine(state, line);
      recompute(state, line['id-order'], line['id-sub-order']);
    },
  },
});

rootReducer.inject(orderSlice);

export const {
  resetOrderState,
  setOrderState,
  setOrderIsReturn,
  setOrder,
  setOrderValue,
  addSubOrder,
  editSubOrder,
  deleteSubOrder,
  sortSubOrders,
  addSubOrderLine,
  editSubOrderLine,
  editQtySubOrderLine,
  deleteSubOrderLine,
} = orderSlice.actions;

/** The order being edited. Its slice enters the store with the first action after this file has loaded. */
export const selectOrderState = (state: RootState) => state.order ?? initialOrderState;

/** Reads a part of the order being edited. Select only what you render: every tap on a quantity changes the order. */
export const useOrderState = <T>(select: (order: OrderState) => T, isSame?: (first: T, second: T) => boolean) =>
  useAppSelector((state) => select(selectOrderState(state)), isSame);
