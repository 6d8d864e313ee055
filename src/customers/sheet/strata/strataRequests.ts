import { apiClient } from '../../../core/server/apiClient';
import { resourceList } from '../../../core/server/envelope';
import { inTurn } from '../../../core/server/inTurn';
import { buildQueryString, pathPart } from '../../../core/server/urls';

/** One stratum that a shop may belong to within one product family, on one shelf. */
export interface CustomerCategoryRecord {
  '@rel': 'customer-category';
  '@href'?: string;
  'id-resource': string;
  'cmr-uid': number;
  'slf-uid': number;
  'prdfa-dtb-id': number;
  'prdfa-uid': number;
  'prdfa-name'?: string;
  'cca-uid': number;
  'cca-name'?: string;
  /** The customer says that he belongs to it. */
  declared: boolean;
  /** The representative found him to. */
  real: boolean;
}

/** The strata of each product family, in the server's order. */
export type Strata = Map<string, CustomerCategoryRecord[]>;

/** Read and changed in turn: each is posted whole, and who comes back must not start from the former one. */
const inTurnOf = <T>(cmrUid: number | string, task: () => Promise<T>) => inTurn(`customer-category/${cmrUid}`, task);

export async function fetchCustomerCategories(
  cmrUid: number | string,
  slfUid: number | string | undefined,
): Promise<CustomerCategoryRecord[]> {
  const query = buildQueryString({ 'cmr-uid': encodeURIComponent(cmrUid), 'slf-uid': slfUid });
  return inTurnOf(cmrUid, async () => resourceList(await apiClient.apiGet(`customer-category${query}`)));
}

/** The server takes the flag away from whichever stratum had it before. */
export function updateCustomerCategory(category: CustomerCategoryRecord, declared: boolean, real: boolean) {
  const path = `${pathPart(category['@rel'])}/${pathPart(category['id-resource'])}?format=json`;
  return inTurnOf(category['cmr-uid'], () =>
    apiClient.apiPostRepeatable(path, { resource: { ...category, declared, real } }),
  );
}

export function groupCategoriesByFamily(categories: CustomerCategoryRecord[]): Strata {
  const families: Strata = new Map();
  for (const category of categories) {
    const family = `${category['prdfa-dtb-id']},${category['prdfa-uid']}`;
    families.set(family, [...(families.get(family) ?? []), category]);
  }
  return families;
}
