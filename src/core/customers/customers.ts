import type { AppConfig } from '../config/defaultAppConfig';
import type { ListResult } from '../lists/recordLists';
import type {
  CustomerInfoRecord,
  CustomerRecord,
  CustomerShelfRecord,
  CustomerTypeRecord,
  RetailerRecord,
} from '../records/customer';
import { apiClient } from '../server/apiClient';
import { childrenByRel, listResult, logError, resourceList, singleRecord } from '../server/envelope';
import { failureStatus, plainFailure, unlessNotFound } from '../server/failureKinds';
import type { ApiResponse } from '../server/httpClient';
import { buildQueryString, type Id, pathPart } from '../server/urls';
import { translator } from '../translator';

const relations = '+cmr-shelf,+cmr-chain,+cmr-type';

/** Reads a customer with the shelves that he is linked to. Rejects, for a screen that says why he cannot be read. */
export async function readCustomer(
  cmrUid: Id,
  withAddresses = false,
  withoutRegion = false,
): Promise<CustomerRecord | undefined> {
  const fields = `${relations}${withAddresses ? ',+customer-addresses' : ''}${withoutRegion ? '' : ',+panel-region'}`;
  try {
    const answer = await apiClient.apiGet(`customer/${pathPart(cmrUid)}${buildQueryString({ fields })}`);
    const customer = singleRecord<CustomerRecord>(answer);
    return customer && withShelves(customer);
  } catch (error) {
    // Some servers do not know regions and refuse the request.
    const regionRefused = !withoutRegion && failureStatus(error) === 400;
    if (regionRefused) return readCustomer(cmrUid, withAddresses, true);
    throw error;
  }
}

/** Reads a customer for a screen that cannot do without him: an answer without him rejects too. */
export async function requireCustomer(cmrUid: Id): Promise<CustomerRecord> {
  const customer = await readCustomer(cmrUid);
  if (!customer) throw plainFailure(translator.t('cant-open-customer-detail'));
  return customer;
}

/** Reads a customer; undefined when he cannot be read. Never rejects. */
export const fetchCustomer = (
  cmrUid: Id,
  withAddresses = false,
  withoutRegion = false,
): Promise<CustomerRecord | undefined> =>
  readCustomer(cmrUid, withAddresses, withoutRegion).catch((error) => void logError(error));

function withShelves(customer: CustomerRecord): CustomerRecord {
  const links = childrenByRel<CustomerShelfRecord>(customer, 'cmr-shelf');
  return { ...customer, 'mtl-cmr-shelf': links.filter((link) => !link.deleted).map((link) => Number(link['slf-uid'])) };
}

function withAllShelves(answer: ApiResponse): ListResult<CustomerRecord> {
  const { resource, xTotalCount } = listResult<CustomerRecord>(answer);
  return { resource: resource.map(withShelves), xTotalCount };
}

/** Reads all customers with these codes, whatever their shelf; without codes the server's first ones. */
export async function fetchCustomersByCodeList(codes: string[]): Promise<ListResult<CustomerRecord>> {
  const query = buildQueryString({ fields: relations, code: codes.map(encodeURIComponent) });
  return withAllShelves(await apiClient.apiGet(`customer${query}`));
}

/**
 * Reads one page of customers. `page` counts from 0; `filter` is a piece of query text, ready to send.
 *
 * @param name any part of the customer's name, as typed
 */
export async function fetchCustomersPage(
  count = 25,
  page = 0,
  filter = '',
  name = '',
  sort = '',
  codes: string[] = [],
): Promise<ListResult<CustomerRecord>> {
  const query = [
    `count=${count}`,
    'fields=+cmr-chain,+cmr-type,+cmr-shelf',
    'deleted=0',
    ...codes.map((code) => `code=${encodeURIComponent(code)}`),
    name && `name=%25${encodeURIComponent(name)}%25`,
    sort && `sort=${sort}`,
    filter,
    page > 0 && `offset=${page * count}`,
    'format=json',
  ];
  return withAllShelves(await apiClient.apiGet(`customer?${query.filter(Boolean).join('&')}`));
}

/** The query text that every customer search starts from. Without a selected shelf it covers all shelves. */
export function customerSearchBaseFilter(config: AppConfig, slfUid?: number): string {
  return [config.customer.searchFilter, slfUid !== undefined && `slf-uid=${slfUid}`].filter(Boolean).join('&');
}

export async function fetchCustomerByCode(code: string): Promise<CustomerRecord | null> {
  const query = buildQueryString({ code: encodeURIComponent(code), fields: relations, count: 1 });
  return resourceList<CustomerRecord>(await apiClient.apiGet(`customer${query}`))[0] ?? null;
}

/** Reads only the customer's code and the user's rights on him. */
export async function fetchCustomerRights(cmrUid: Id): Promise<CustomerRecord | undefined> {
  return singleRecord(await apiClient.apiGet(`customer/${pathPart(cmrUid)}?fields=code&format=json`));
}

/** Saves a customer. Takes the whole record, also the members that the app does not know. */
export function saveCustomer(customer: CustomerRecord) {
  return apiClient.apiPostRepeatable(`customer/${pathPart(customer['cmr-uid'])}?format=json`, { resource: customer });
}

/** Reads a customer's figures and consent; null when he has none. Rejects when that cannot be told. */
export async function readCustomerInfo(cmrUid: Id): Promise<CustomerInfoRecord | null> {
  const answer = await unlessNotFound(apiClient.apiGet(`cmr-info/${pathPart(cmrUid)}?format=json`));
  return singleRecord<CustomerInfoRecord>(answer) ?? null;
}

/** Reads a customer's figures and consent only to show them: null also when they cannot be read. Never rejects. */
export async function fetchCustomerInfo(cmrUid: Id): Promise<CustomerInfoRecord | null> {
  try {
    return await readCustomerInfo(cmrUid);
  } catch (error) {
    logError(error);
    return null;
  }
}

export function saveCustomerInfo(info: CustomerInfoRecord) {
  return apiClient.apiPostRepeatable(`cmr-info/${pathPart(info['cmr-uid'])}?format=json`, { resource: info });
}

export async function fetchCustomerTypeOptions(): Promise<{ label: string; value: number }[]> {
  const types = resourceList<CustomerTypeRecord>(await apiClient.apiGet('customer-type?format=json'));
  return types.map((type) => ({ label: type.name, value: type['cmrtp-uid'] }));
}

/** Reads the retail chains, each with its label. The forms number them for their selects. */
export async function fetchRetailerOptions(): Promise<(RetailerRecord & { label: string })[]> {
  const retailers = resourceList<RetailerRecord>(await apiClient.apiGet('retailer?fields=+code,+order&format=json'));
  return retailers.map((retailer) => ({ ...retailer, label: retailer.name ?? '' }));
}
