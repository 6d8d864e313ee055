import type { ProductCaseRecord } from '../../core/records/product';
import { apiClient } from '../../core/server/apiClient';
import { resourceList, totalCount } from '../../core/server/envelope';
import { failureStatus } from '../../core/server/failureKinds';
import { buildQueryString, pathPart } from '../../core/server/urls';
import { isOutsideValidityAt } from '../../core/values/validity';
import { type PriceMode, productOfCase } from './productCases';

export interface PrdCasesPage {
  totalCount: number;
  prdCaseList: ProductCaseRecord[];
}

interface PrdCaseQuery {
  /** `id-resource` of a family; those below it count too. */
  familyId?: string;
  count: number;
  /** Counts from 0. */
  page?: number;
  cmrUid?: number | string;
  /** The day of the order, as "2026-03-14". */
  orderDate?: string;
  orfmdUid?: number | string;
  tmkCodes?: readonly string[];
  prdcsCodes?: readonly string[];
  priceMode: PriceMode;
  /** True for a return, which also takes back products that are no longer on the market. */
  isReturn?: boolean;
  /** Local midnight of the delivery day, in milliseconds. */
  deliveryTime?: number;
}

const rankFields = ['+prdfa-order', '+product-catalog-order'];

const priceFields: Partial<Record<PriceMode, string[]>> = {
  'prd-case.order-price': ['+order-price'],
  'product.order-price': ['+product-order-price'],
};

const pairs = (key: string, values: readonly (string | number | undefined)[] = []) =>
  values.flatMap((value) => (value ? [[key, value] as const] : []));

function askForCases({ count, page = 0, prdcsCodes, ...query }: PrdCaseQuery) {
  const ranks = prdcsCodes?.length ? ['order'] : rankFields;
  return apiClient.apiGet('prd-case', false, false, {
    params: [
      ['format', 'json'],
      ['count', count],
      ['offset', count * page],
      ...pairs('cmr-uid', [query.cmrUid]),
      ...pairs('order-date', [query.orderDate]),
      ...pairs('orfmd-uid', [query.orfmdUid]),
      ...pairs('product-family-up', [query.familyId]),
      ['closed', false],
      ...pairs('tmk-code', query.tmkCodes),
      ...pairs('prdcs-code', prdcsCodes),
      ['sort', [...ranks, 'name', 'prdcs-code'].join()],
      ['fields', [...rankFields, ...(priceFields[query.priceMode] ?? [])].join()],
    ],
  });
}

/** Asks without customer, day, model, ranks and agreed prices, which older servers do not know. */
function askOlderServer({ count, page = 0, familyId, tmkCodes, prdcsCodes }: PrdCaseQuery) {
  const quoted = (codes?: readonly string[]) => codes?.map((code) => `'${encodeURIComponent(code)}'`);
  const query = buildQueryString({
    count,
    'product-family-up': familyId ? pathPart(familyId) : undefined,
    closed: false,
    offset: count * page,
    'tmk-code': quoted(tmkCodes),
    'prdcs-code': quoted(prdcsCodes),
    sort: 'name,prdcs-code',
  });
  return apiClient.apiGet(`prd-case${query}`);
}

/** The cases on offer, without those whose product is closed or not on the market at the delivery. */
export async function fetchOrderPrdCases(query: PrdCaseQuery): Promise<PrdCasesPage> {
  const answer = await askForCases(query).catch((failure) => {
    if (failureStatus(failure) === 400) return askOlderServer(query);
    throw failure;
  });
  const { isReturn, deliveryTime } = query;
  const received = resourceList<ProductCaseRecord>(answer);
  const prdCaseList = received.filter((prdCase) => {
    const product = productOfCase(prdCase);
    return !product?.closed && (isReturn || !deliveryTime || !isOutsideValidityAt(product, deliveryTime));
  });
  return { totalCount: Math.max(totalCount(answer) - (received.length - prdCaseList.length), 0), prdCaseList };
}

/** The cases whose product's barcode begins with this one; a hundred at most. */
export async function findPrdCasesByEan(barcode: string): Promise<PrdCasesPage> {
  const query = buildQueryString({
    count: 100,
    'prd-ean-code': `${encodeURIComponent(barcode)}%`,
    sort: 'name,prdcs-code',
    fields: rankFields.join(),
  });
  const answer = await apiClient.apiGet(`prd-case${query}`);
  return { totalCount: totalCount(answer), prdCaseList: resourceList(answer) };
}
