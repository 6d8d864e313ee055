import { apiClient } from '../core/server/apiClient';
import { logError, resourceList } from '../core/server/envelope';
import { buildQueryString } from '../core/server/urls';
import { type DateInput, isoDateOrToday } from '../core/values/dates';

/** Product cases that a model proposes together. */
export interface SkuGroupRecord {
  id: number;
  name: string;
  /** `order` is the rank within the group. */
  'order-model-sku'?: SkuGroupMember | SkuGroupMember[];
  /** Added by the app: the members' codes, in their order. */
  prdcsCodeList?: string[];
}

interface SkuGroupMember {
  'prdcs-code': string;
  order?: number;
}

/** What may be ordered on which terms. */
export interface OrderModelRecord {
  'orfmd-uid': number;
  'id-resource': string;
  name: string;
  /** "RETURN" takes goods back. */
  code?: string;
  direct?: boolean;
  /** Only when `fields` asked for them. */
  'sku-group'?: SkuGroupRecord | SkuGroupRecord[];
}

/** The models on offer for a new order, today unless a day is given; none when they cannot be read. */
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
  try {
    return resourceList(await apiClient.apiGet(`order-model${query}`));
  } catch (failure) {
    logError(failure);
    return [];
  }
}
