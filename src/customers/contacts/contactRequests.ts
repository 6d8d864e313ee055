import { addingTo } from '../../core/lists/historyLists';
import { dropLateDrafts, lookForTyped } from '../../core/page/dropLateDrafts';
import { apiClient } from '../../core/server/apiClient';
import { createdRecord, requiredRecord } from '../../core/server/requiredRecord';
import { pathPart } from '../../core/server/urls';
import type { ContactRecord } from './contactRecord';

export async function fetchContact(idResource: string): Promise<ContactRecord> {
  return requiredRecord(await apiClient.apiGet(`contact/${pathPart(idResource)}?fields=+cmr-shelf&format=json`));
}

/** After the read of a list of contacts: what was typed about others ends if they have been deleted or archived since. */
export const lookForTypedContacts = (listed: ContactRecord[]) =>
  lookForTyped('contact', listed, async (id) => {
    const { deleted } = await fetchContact(id);
    if (deleted) dropLateDrafts(`contact ${id}`);
  });

/** The new contact works for this customer, on this shelf. */
export async function createContact(
  fields: Partial<ContactRecord>,
  slfUid: number | string,
  cmrUid: number | string,
): Promise<ContactRecord> {
  const contact = {
    '@rel': 'contact',
    ...fields,
    'cmr-shelf': { '@rel': 'cmr-shelf', 'slf-uid': String(slfUid), 'cmr-uid': String(cmrUid) },
  };
  // The server takes the record bare, and once more as `resource`.
  const body = { ...contact, resource: contact };
  const creation = apiClient.apiPost('contact?fields=+cmr-shelf&format=json', body).then(createdRecord<ContactRecord>);
  return addingTo('contactList', creation);
}

/** Takes the whole record, also what the app does not know of it. */
export const updateContact = (contact: ContactRecord) =>
  apiClient.apiPostRepeatable(`contact/${pathPart(contact['id-resource'] ?? '')}?format=json`, { resource: contact });

export const deleteContact = (idResource: string) =>
  apiClient.apiDelete(`contact/${pathPart(idResource)}/delete?format=json`);
