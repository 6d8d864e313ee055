import { addFirstToHistory, removeFromHistory, replaceInHistory } from '../../core/lists/historyLists';
import { findByRel } from '../../core/server/envelope';
import type { OrderRecord } from './orderRecord';

export const orderModelName = (order: OrderRecord) => findByRel<{ name?: string }>(order, 'orf-model')?.name ?? '';

export const addOrderToBreadcrumbs = (order: OrderRecord, cmrUid: string) =>
  addFirstToHistory('orderList', order, cmrUid);

export const updateOrderInBreadcrumbs = (order: OrderRecord) =>
  replaceInHistory<OrderRecord>('orderList', { ...order, 'orfmd-name': orderModelName(order) });

export const removeOrderFromBreadcrumbs = (idOrder: string) =>
  removeFromHistory('orderList', { 'id-resource': idOrder });
