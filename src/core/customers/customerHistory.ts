import { onlyRecord } from '../lists/recordLists';
import type { CustomerRecord } from '../records/customer';
import type { HistoryEntry } from '../store/historySlice';

/** Whether what is added at a customer belongs on the screen that left this entry: not when it shows another one. */
export function isEntryOfCustomer({ customerList }: HistoryEntry, cmrUid: number | string): boolean {
  const customer = onlyRecord<CustomerRecord>(customerList);
  return !customer || String(customer['cmr-uid']) === String(cmrUid);
}
