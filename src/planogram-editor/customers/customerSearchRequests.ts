import { readVisitedCodes, withVisitedCode } from '../../core/customers/visitedCodes';
import type { ListResult } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import { listResult, resourceList } from '../../core/server/envelope';
import { appStorage } from '../connection/appStorage';
import { connexionManager } from '../connection/connexionManager';
import { beginningWith, containing, queryString } from '../connection/queryString';
import { PAGE_SIZE } from '../layout/usePaging';
import type { CustomerFilter } from '../store/editorState';

interface CustomerSearch {
  filter: CustomerFilter;
  /** Counted from 0. */
  page: number;
  sort: string;
  slfUid?: number;
}

export async function fetchCustomers({
  filter,
  page,
  sort,
  slfUid,
}: CustomerSearch): Promise<ListResult<CustomerRecord>> {
  const query = queryString({
    name: containing(filter.name),
    code: beginningWith(filter.code),
    'cmrch-name': containing(filter['cmrch-name']),
    zip: beginningWith(filter.zip),
    city: containing(filter.city),
    count: PAGE_SIZE,
    sort: sort || undefined,
    'is-customer': 1,
    'is-supplier': 0,
    'slf-uid': slfUid,
    offset: page * PAGE_SIZE || undefined,
    fields: '+cmr-chain,+cmr-type,+cmr-shelf',
    deleted: 0,
  });
  return listResult(await connexionManager.json.get(`customer${query}`));
}

/** Reads the customers last opened here or in Corvia, in the server's order. Sends no request when there are none. */
export async function fetchVisitedCustomers(): Promise<CustomerRecord[]> {
  const code = readVisitedCodes(appStorage.get('last-visited')).map(encodeURIComponent);
  if (code.length === 0) return [];
  const query = queryString({ fields: '+cmr-shelf,+cmr-chain,+cmr-type', code });
  return resourceList(await connexionManager.json.get(`customer${query}`));
}

export function rememberVisitedCustomer(code: string | undefined) {
  if (code) appStorage.set('last-visited', withVisitedCode(appStorage.get('last-visited'), code));
}
