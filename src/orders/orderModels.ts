import { apiClient } from '../core/server/apiClient';
import { resourceList, toArray } from '../core/server/envelope';
import { failureStatus } from '../core/server/failureKinds';
import { requiredRecord } from '../core/server/requiredRecord';
import { buildQueryString, pathPart } from '../core/server/urls';
import { type DateInput, isoDateOrToday } from '../core/values/dates';

/** Product cases that a model proposes together. */
export interface SkuGroupRecord {
  id: number;
  name: string;
  note?: string;
  /** The group's product cases; `order` is a case's rank. */
  'order-model-sku'?: SkuGroupMember | SkuGroupMember[];
  /** Added by the app: the members' codes, in their order. */
  prdcsCodeList?: string[];
}

interface SkuGroupMember {
  'prdcs-code': string;
  order?: number;
}

/** An order template: what may be ordered, and on which terms. */
export interface OrderModelRecord {
  'orfmd-uid': number;
  'id-resource': string;
  name: string;
  /** "RETURN" for a model that takes goods back. */
  code?: string;
  direct?: boolean;
  /** The model's groups of product cases; present only when the request's `fields` ask for them. */
  'sku-group'?: SkuGroupRecord | SkuGroupRecord[];
}

/** The models on offer for a new order, today unless a day is given. */
export async function fetchOrderModels(
  slfUid?: number | string,
  cmrUid?: number | string,
  date?: DateInput,
): Promise<OrderModelRecord[]> {
  const query = buildQueryString({
    format: 'json',
    'slf-uid': slfUid || undefined,
    'customer-target': cmrUid || undefined,
    'date-target': isoDateOrToday(date),
  });
  return resourceList(await apiClient.apiGet(`order-model${query}`));
}

async function fetchOrderModelRecord(orfmdUid: number, withGroups: boolean): Promise<OrderModelRecord> {
  const fields = withGroups ? '&fields=+sku-group' : '';
  return requiredRecord(await apiClient.apiGet(`order-model/${pathPart(orfmdUid)}?format=json${fields}`));
}

/** Reads a model with its groups, or without them from a server that does not know groups. */
export const fetchOrderModel = (orfmdUid: number) =>
  fetchOrderModelRecord(orfmdUid, true).catch((failure) => {
    if (failureStatus(failure) !== 400) throw failure;
    return fetchOrderModelRecord(orfmdUid, false);
  });

export const skuGroupsOf = (model: OrderModelRecord | null): SkuGroupRecord[] =>
  toArray(model?.['sku-group']).map((group) => ({
    ...group,
    prdcsCodeList: toArray(group['order-model-sku']).map((member) => member['prdcs-code']),
  }));

export const findSkuGroupWithSkus = (groups: SkuGroupRecord[]) =>
  groups.find((group) => group.prdcsCodeList?.length) ?? null;

/** Sorts cases by their rank in the group. A case outside the group counts as rank 0. */
export function sortBySkuGroupOrder<Case extends { 'prdcs-code': string }>(group: SkuGroupRecord, cases: Case[]) {
  const ranks = new Map(toArray(group['order-model-sku']).map((member) => [member['prdcs-code'], member.order]));
  const rankOf = (prdCase: Case) => ranks.get(prdCase['prdcs-code']) ?? 0;
  return cases.toSorted((first, second) => rankOf(first) - rankOf(second));
}
