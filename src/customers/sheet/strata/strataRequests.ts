import { apiClient } from '../../../core/server/apiClient';
import { resourceList } from '../../../core/server/envelope';
import { inTurn } from '../../../core/server/inTurn';
import { buildQueryString, pathPart } from '../../../core/server/urls';

/** A stratum to which a customer may belong, within one product family and on one shelf. */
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
  /** Set on the stratum that the customer declares. */
  declared: boolean;
  /** Set on the stratum that the representative observed. */
  real: boolean;
}

/** The strata of each product family, in the server's order. */
export type Strata = Map<string, CustomerCategoryRecord[]>;

/**
 * Runs the reads and changes of a customer's strata one after the other. Each change sends a whole record, which must
 * not be an outdated one.
 */
const inTurnOf = <T>(cmrUid: number | string, task: () => Promise<T>) => inTurn(`customer-category/${cmrUid}`, task);

export async function fetchCustomerCategories(
  cmrUid: number | string,
  slfUid: number | string | undefined,
): Promise<CustomerCategoryRecord[]> {
  const query = buildQueryString({ 'cmr-uid': encodeURIComponent(cmrUid), 'slf-uid': slfUid });
  return inTurnOf(cmrUid, async () => resourceList(await apiClient.apiGet(`customer-category${query}`)));
}

/** Saves the flags of a stratum. The server removes them from the stratum that had them before. */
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
