import type { ProductFamilyRecord, ProductRecord } from '../../core/records/product';
import { apiClient } from '../../core/server/apiClient';
import { resourceList, singleRecord } from '../../core/server/envelope';
import type { ApiResponse } from '../../core/server/httpClient';
import { requiredRecord } from '../../core/server/requiredRecord';
import { buildQueryString, pathPart } from '../../core/server/urls';
import type { OrderRecord } from './orderRecord';
import type { ProductAvailability } from './orderState';

export const orderOf = (answer: ApiResponse) => requiredRecord<OrderRecord>(answer, 'error-500');

/** The address to post an order to. `answers` are the user's answers to the server's prompts, sent as they are. */
function addressOf({ '@href': href }: OrderRecord, action = '', answers = '') {
  return `${href.slice(1)}${action}?format=json${answers && `&validate-server=${answers}`}`;
}

/** Has the server price the order, without storing it. */
export async function postPricing(order: OrderRecord): Promise<OrderRecord> {
  const answer = await apiClient.apiPostRepeatable(addressOf(order, '/compute-price'), { resource: order });
  return { ...orderOf(answer), '@href': order['@href'] };
}

export const postOrder = async (order: OrderRecord, answers: string) =>
  orderOf(await apiClient.apiPostRepeatable(addressOf(order, '', answers), { resource: order }));

/** Validates the order as the server has stored it; sends no changes. */
export const postValidation = async (order: OrderRecord, answers: string) =>
  singleRecord<OrderRecord>(await apiClient.apiPost(addressOf(order, '/validate', answers)));

export async function fetchProductAvailability(prdCode: string): Promise<ProductAvailability | undefined> {
  const fields = 'unavailability-start-date,unavailability-end-date,start-date,end-date,closed,can-order';
  return singleRecord(await apiClient.apiGet(`product/${pathPart(prdCode)}?format=json&fields=${fields}`));
}

/** Reads a product for a component that shows a failure itself: whatever the status, the user stays where he is. */
export async function fetchProductInPlace(prdCode: string): Promise<ProductRecord | undefined> {
  const answer = await apiClient.apiGet(`product/${pathPart(prdCode)}?format=json`, true);
  if (answer instanceof Error) throw answer;
  return singleRecord(answer);
}

/** The families that the CALVESSA firm offers on a model, in place of a catalogue. */
export async function fetchCalvessaOrderModel(orfmdUid: number): Promise<ProductFamilyRecord[]> {
  return resourceList(await apiClient.apiGet(`calvessa-order-model/${pathPart(orfmdUid)}?format=json`));
}

/** The trademarks that the CALVESSA firm may deliver to a customer. */
export async function fetchCalvessaTrademarks(date: string, cmrUid: number): Promise<{ code: string }[]> {
  return resourceList(await apiClient.apiGet(`calvessa-trademark${buildQueryString({ date, 'cmr-uid': cmrUid })}`));
}
