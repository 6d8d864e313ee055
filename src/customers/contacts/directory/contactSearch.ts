import { contactSorts } from '../../../core/customers/customerActivities';
import { customerSearchBaseFilter, fetchCustomersPage } from '../../../core/customers/customers';
import { emptyList, type ListResult } from '../../../core/lists/recordLists';
import { apiClient } from '../../../core/server/apiClient';
import { listResult } from '../../../core/server/envelope';
import { buildQueryString, type QueryParameters } from '../../../core/server/urls';
import { appStore } from '../../../core/store/appStore';
import { selectedShelfUid } from '../../../core/store/selectedShelf';
import type { ContactRecord } from '../contactRecord';

/** The filters of the contact list, by field. `client` is part of a customer's name. */
export type ContactFilter = Record<string, string>;

/** Fields whose value is chosen from a list, and must match exactly. Of the other fields, any part may match. */
const chosen = new Set(['cmrshctpo-uid', 'job']);

const anyPartOf = (text: string) => `%25${encodeURIComponent(text)}%25`;

/**
 * Finds the selected shelf's contacts whose first name and last name together contain a text.
 * @param sortOrder as in the configuration, such as "LastNameAsc"
 */
export async function searchContacts(
  count = 25,
  text = '',
  offset = 0,
  sortOrder = '',
): Promise<ListResult<ContactRecord>> {
  const query = buildQueryString({
    'full-name': text ? anyPartOf(text) : undefined,
    offset: offset > 0 ? offset : undefined,
    count,
    'slf-uid': selectedShelfUid(),
    deleted: 0,
    sort: contactSorts[sortOrder] ?? 'first-name',
    fields: '+cmr-shelf',
  });
  return listResult(await apiClient.apiGet(`contact${query}`));
}

/** Returns a function that reads one page of the contacts that match all filters. */
export function searchContactsByFilters(filter: ContactFilter) {
  return async (count: number, offset: number): Promise<ListResult<ContactRecord>> => {
    const { client, ...fields } = filter;
    const conditions: QueryParameters = {};
    if (client) {
      const cmrUid = await findCustomer(client);
      if (cmrUid === undefined) return emptyList;
      conditions['cmr-uid'] = cmrUid;
    }
    for (const [field, value] of Object.entries(fields)) {
      conditions[field] = chosen.has(field) ? encodeURIComponent(value) : anyPartOf(value);
    }
    const query = buildQueryString({
      deleted: 0,
      ...conditions,
      count,
      offset,
      sort: 'first-name',
      fields: '+cmr-shelf',
      'slf-uid': selectedShelfUid(),
    });
    return listResult(await apiClient.apiGet(`contact${query}`));
  };
}

/** The uid of the first customer whose name contains the text as typed. */
async function findCustomer(name: string): Promise<number | undefined> {
  const baseFilter = customerSearchBaseFilter(appStore.getState().user.config, selectedShelfUid());
  const { resource } = await fetchCustomersPage(1, 0, baseFilter, name);
  return resource[0]?.['cmr-uid'];
}
