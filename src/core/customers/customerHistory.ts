import { onlyRecord } from '../lists/recordLists';
import type { CustomerRecord } from '../records/customer';
import type { HistoryEntry } from '../store/historySlice';

const customerPath = /^\/customer(?:-delivered)?\/([^/]+)/;

/**
 * Whether what is added at a customer belongs on the screen of this entry: not when it shows another one. A screen that
 * is still being read knows him only by its address, or as `cmrUid`.
 */
export function isEntryOfCustomer(entry: HistoryEntry, cmrUid: number | string): boolean {
  const customer = onlyRecord<CustomerRecord>(entry.customerList)?.['cmr-uid'];
  const shown = customer ?? entry.cmrUid ?? entry.path?.match(customerPath)?.[1];
  return shown === undefined || String(shown) === String(cmrUid);
}
