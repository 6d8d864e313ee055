import type { ListResult } from '../lists/recordLists';
import type { VisitRecord } from '../records/visit';
import { apiClient } from '../server/apiClient';
import { listResult } from '../server/envelope';
import { requiredRecord } from '../server/requiredRecord';
import { buildQueryString, type Id, pathPart } from '../server/urls';
import { selectedShelfUid } from '../store/selectedShelf';

/*
 * What hangs on a customer and several features show: his contacts, visits and claims. Where a
 * record's type belongs to its feature, the caller names it: `fetchCustomerContacts<ContactRecord>(cmrUid)`.
 */

/** The order of names that the configuration asks for, as the server sorts by it. */
export const contactSorts: Record<string, string> = {
  LastNameAsc: 'last-name,first-name',
  LastNameDesc: '-last-name,-first-name',
  FirstNameAsc: 'first-name,last-name',
  FirstNameDesc: '-first-name,-last-name',
};

/** Pages count from 0. */
export async function fetchCustomerContacts<Contact>(
  cmrUid: Id,
  count = 10,
  page = 0,
  sort = '',
): Promise<ListResult<Contact>> {
  const query = buildQueryString({
    'cmr-uid': encodeURIComponent(cmrUid),
    count,
    offset: count * page,
    'slf-uid': selectedShelfUid(),
    deleted: 0,
    sort: contactSorts[sort],
    fields: '+cmr-shelf',
  });
  return listResult(await apiClient.apiGet(`contact${query}`));
}

/** Newest first. */
export async function fetchCustomerVisits(cmrUid: Id, count = 10, page = 0): Promise<ListResult<VisitRecord>> {
  const query = buildQueryString({
    'cmr-uid': encodeURIComponent(cmrUid),
    count,
    offset: count * page,
    'slf-uid': selectedShelfUid(),
    sort: '-cll-date,-cll-start-time,-dtb-id,-cll-uid',
  });
  return listResult(await apiClient.apiGet(`customer-interaction${query}`));
}

/** With its customer in `resource`. */
export const fetchVisit = async (id: string): Promise<VisitRecord> =>
  requiredRecord(await apiClient.apiGet(`customer-interaction/${pathPart(id)}?format=json`), 'visit-open-error');

const visitsUnderWay = new Map<string, Promise<ListResult<VisitRecord>>>();

/** The customer's latest thousand visits. A sheet shows them and their reports: both share one request. */
export function fetchAllCustomerVisits(cmrUid: Id): Promise<ListResult<VisitRecord>> {
  const key = `${cmrUid} ${selectedShelfUid()}`;
  const request = visitsUnderWay.get(key) ?? fetchCustomerVisits(cmrUid, 1000);
  visitsUnderWay.set(key, request);
  // Only for those who ask at the same moment: a later question must see what was written meanwhile.
  queueMicrotask(() => visitsUnderWay.delete(key));
  return request;
}

/** @param inventoryProduct only the claims on this piece of a store's inventory */
export async function fetchCustomerLitigations<Litigation>(
  cmrUid: Id,
  inventoryProduct = '',
  count = 150,
): Promise<ListResult<Litigation>> {
  const query = buildQueryString({
    'cmr-uid': encodeURIComponent(cmrUid),
    deleted: 0,
    'lit-info-a1': inventoryProduct ? encodeURIComponent(inventoryProduct) : undefined,
    count,
    sort: '-lit-start-date,lit-org-type',
  });
  return listResult(await apiClient.apiGet(`litigation${query}`));
}
