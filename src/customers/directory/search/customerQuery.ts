import { customerSearchBaseFilter, fetchCustomersPage } from '../../../core/customers/customers';
import { emptyList, type ListResult } from '../../../core/lists/recordLists';
import type { CustomerRecord } from '../../../core/records/customer';
import { toArray } from '../../../core/server/envelope';
import { appStore } from '../../../core/store/appStore';
import { selectedShelfUid } from '../../../core/store/selectedShelf';
import type { TextKey } from '../../../core/translator';
import { omitKeys } from '../../../core/values/objects';
import { fetchCustomerBagCustomers } from '../../bags/customerBagRequests';

/** The members by which customers are filtered, in the order of the form, each with the key of its label. */
export const customerFilters = {
  name: 'name',
  code: 'client-code',
  'cmrch-name': 'banner',
  zip: 'zip-code',
  city: 'city',
  customerBag: 'my-lists',
} satisfies Record<string, TextKey>;

export type CustomerFilterKey = keyof typeof customerFilters;

/** The filters of a customer search, as typed. `customerBag` is the `id-resource` of one of the user's lists. */
export type CustomerFilter = Partial<Record<CustomerFilterKey, string>>;

export interface CustomerSearch {
  /** The page number, from 0. */
  page?: number;
  filter?: CustomerFilter;
  /** The fields by which the server sorts, with "-" for descending: "-shelf-length,name". */
  sort?: string;
  /** The codes of the chosen list's customers. Only these are found. */
  bagCodes?: string[];
}

const isFilled = (value?: string) => value !== undefined && value !== '';

/** A condition of the query. Any part of a text matches, but a postal code only from its start. */
const pattern = (key: string, value: string) => `${key}=${key === 'zip' ? '' : '%25'}${encodeURIComponent(value)}%25`;

/** Reads a page of the selected shelf's customers, each with the shelves to which he belongs. */
export async function searchCustomers(search: CustomerSearch): Promise<ListResult<CustomerRecord>> {
  const { page = 0, filter = {}, sort = '', bagCodes } = search;
  const codes = bagCodes?.filter((code) => code.includes(filter.code ?? ''));
  // Sends no request, because a query without any code would find all customers.
  if (codes?.length === 0) return emptyList;

  const { ui, user } = appStore.getState();
  const patterns = Object.entries(filter)
    .filter(([key, value]) => isFilled(value) && key !== 'customerBag' && !(key === 'code' && codes))
    .map(([key, value]) => pattern(key, value));
  const query = [...patterns, customerSearchBaseFilter(user.config, selectedShelfUid())].join('&');
  return fetchCustomersPage(ui.settings.elementsPerPage, page, query, '', sort, codes);
}

const codeOfNobody = '9999999999';

/** `searchCustomers` for the customers screens. Asks the server even when the chosen list is empty. */
export function searchDirectory(search: CustomerSearch): Promise<ListResult<CustomerRecord>> {
  if (search.bagCodes?.length !== 0) return searchCustomers(search);
  return searchCustomers({ ...search, filter: omitKeys(search.filter ?? {}, ['code']), bagCodes: [codeOfNobody] });
}

/** Reads the codes of the customers in one of the user's lists. */
export async function fetchBagCustomerCodes(bagId: string): Promise<string[]> {
  const related = toArray(await fetchCustomerBagCustomers(bagId));
  return related.flatMap((entry) => (entry['@rel'] === 'customer' && entry.code ? [entry.code] : []));
}
