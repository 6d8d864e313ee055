import { addFirstToHistory, removeFromHistory, replaceInHistory } from '../../core/lists/historyLists';
import { changeInTurn } from '../../core/server/changeInTurn';
import type { ContactRecord } from './contactRecord';

export const addContactToBreadcrumbs = (contact: ContactRecord, cmrUid: number | string) =>
  addFirstToHistory('contactList', contact, cmrUid);

/**
 * Changes or removes a contact, one change after the other, because the server only takes whole records. `save` sends
 * the newest record and resolves to the contact as the server then holds him.
 */
export const changeContact = (contact: ContactRecord, save: (newest: ContactRecord) => Promise<ContactRecord>) =>
  changeInTurn(`contact/${contact['id-resource']}`, contact, save, (held) => replaceInHistory('contactList', held));

export const removeContactFromBreadcrumbs = (contact: ContactRecord) => removeFromHistory('contactList', contact);
