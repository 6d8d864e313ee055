import { isEntryOfCustomer } from '../../core/customers/customerHistory';
import { addFirstToHistory, removeFromHistory, replaceInHistory } from '../../core/lists/historyLists';
import { changeInTurn } from '../../core/server/changeInTurn';
import type { HistoryEntry } from '../../core/store/historySlice';
import type { ContactRecord } from './contactRecord';

/** Puts a new contact first into the lists that earlier screens saved, but not into another customer's. */
export function addContactToBreadcrumbs(contact: ContactRecord, cmrUid: number | string): void {
  // The screen of one contact saves him as a list too.
  const belongs = (entry: HistoryEntry) => !entry.path?.startsWith('/contact/') && isEntryOfCustomer(entry, cmrUid);
  addFirstToHistory('contactList', contact, { where: belongs });
}

/** Changes or removes a contact, whom the server takes whole. `save` gives him as the server then holds him. */
export const changeContact = (contact: ContactRecord, save: (newest: ContactRecord) => Promise<ContactRecord>) =>
  changeInTurn(`contact/${contact['id-resource']}`, contact, save, (held) => replaceInHistory('contactList', held));

export const removeContactFromBreadcrumbs = (contact: ContactRecord) => removeFromHistory('contactList', contact);
