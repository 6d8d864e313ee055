import { addFirstToHistory, removeFromHistory, replaceInHistory } from '../../core/lists/historyLists';
import type { ListResult } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import type { HistoryEntry } from '../../core/store/historySlice';
import type { ContactRecord } from './contactRecord';

/** Puts a new contact first into the lists that earlier screens saved, but not into another customer's. */
export function addContactToBreadcrumbs(contact: ContactRecord, cmrUid: number | string): void {
  const belongs = ({ path, customerList }: HistoryEntry) => {
    // The screen of one contact saves him as a list too.
    if (path?.startsWith('/contact/')) return false;
    const [customer] = (customerList as ListResult<CustomerRecord> | undefined)?.resource ?? [];
    return !customer || String(customer['cmr-uid']) === String(cmrUid);
  };
  addFirstToHistory('contactList', contact, { where: belongs });
}

export const updateContactInBreadcrumbs = (contact: ContactRecord) => replaceInHistory('contactList', contact);

export const removeContactFromBreadcrumbs = (contact: ContactRecord) => removeFromHistory('contactList', contact);
