import type { ListResult } from '../../core/lists/recordLists';
import { apiClient } from '../../core/server/apiClient';
import { listResult } from '../../core/server/envelope';
import { withFailureText } from '../../core/server/failureKinds';
import { buildQueryString, pathPart } from '../../core/server/urls';
import { selectedShelfUid } from '../../core/store/selectedShelf';
import { translator } from '../../core/translator';
import type { OrderRecord } from '../editing/orderRecord';
import { orderOf } from '../editing/orderRequests';

interface OrderQuery {
  /** From 0. */
  page?: number;
  count?: number;
  /** Only this customer's, on the selected shelf. */
  cmrUid?: number | string;
  status?: string;
  sort?: string;
  /** A piece of the query as the server reads it, ending in "&": "date>=2026-03-14&". */
  condition?: string;
}

export async function fetchOrders(query: OrderQuery = {}): Promise<ListResult<OrderRecord>> {
  const { page = 0, count = 24, cmrUid, status, sort, condition = '' } = query;
  const before = Object.entries({ offset: page * count, count, status, sort })
    .map(([key, value]) => (value ? `${key}=${value}&` : ''))
    .join('');
  const after = buildQueryString(cmrUid ? { 'cmr-uid': pathPart(cmrUid), 'slf-uid': selectedShelfUid() } : {});
  return listResult(await apiClient.apiGet(`order?${before}${condition}${after.slice(1)}`));
}

export async function fetchOrdersByFinalCode(finalCode?: string): Promise<ListResult<OrderRecord>> {
  const query = finalCode ? { 'final-code': encodeURIComponent(finalCode), 'slf-uid': selectedShelfUid() } : {};
  return listResult(await apiClient.apiGet(`order${buildQueryString(query)}`));
}

/** With its lines and deliveries. */
export const fetchOrder = async (idOrder: string) =>
  orderOf(await apiClient.apiGet(`order/${pathPart(idOrder)}?format=json`));

export interface NewOrder {
  /** The model's `id-resource`. */
  'orfmd-uid': string;
  'delivery-date': string;
  'cmr-uid': string;
  'slf-uid'?: number | string;
}

export async function postNewOrder(values: NewOrder): Promise<OrderRecord> {
  const resource = {
    '@href': '/order',
    '@rel': 'order',
    ...values,
    'slf-uid': selectedShelfUid() ?? values['slf-uid'] ?? '1',
  };
  return orderOf(await apiClient.apiPost('order?format=json', { resource }));
}

export const deleteOrder = (idOrder: string) =>
  withFailureText(apiClient.apiDelete(`order/${pathPart(idOrder)}/delete`), {
    refused: translator.t('cant-delete-order'),
  });
