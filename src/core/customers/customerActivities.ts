import type { ListResult } from '../lists/recordLists';
import type { VisitRecord } from '../records/visit';
import { apiClient } from '../server/apiClient';
import { listResult } from '../server/envelope';
import { requiredRecord } from '../server/requiredRecord';
import { buildQueryString, type Id, pathPart } from '../server/urls';
import { selectedShelfUid } from '../store/selectedShelf';

/*
 * Requests for a customer's contacts, visits and claims, which several features show. Where a record's type belongs to
 * its feature, the caller names it: `fetchCustomerContacts<ContactRecord>(cmrUid)`.
 */

/** The server's `sort` parameter for each order of names that the configuration can ask for. */
export const contactSorts: Record<string, string> = {
  LastNameAsc: 'last-name,first-name',
  LastNameDesc: '-last-name,-first-name',
  FirstNameAsc: 'first-name,last-name',
  FirstNameDesc: '-first-name,-last-name',
};

/**
 * One page of the customer's contacts on the selected shelf. `page` counts from 0; `sort` is a key of `contactSorts`.
 */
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

/** One page of the customer's visits on the selected shelf, newest first. `page` counts from 0. */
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

/** Reads a visit, with its customer in `resource`. */
export const fetchVisit = async (id: string): Promise<VisitRecord> =>
  requiredRecord(await apiClient.apiGet(`customer-interaction/${pathPart(id)}?format=json`), 'visit-open-error');

const visitsUnderWay = new Map<string, Promise<ListResult<VisitRecord>>>();

/** The customer's latest thousand visits. His sheet lists visits and reports: both lists share one request. */
export function fetchAllCustomerVisits(cmrUid: Id): Promise<ListResult<VisitRecord>> {
  const key = `${cmrUid} ${selectedShelfUid()}`;
  const request = visitsUnderWay.get(key) ?? fetchCustomerVisits(cmrUid, 1000);
  visitsUnderWay.set(key, request);
  // Only calls of the same moment share the request: a later one must see what was written since.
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
