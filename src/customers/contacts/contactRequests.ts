import { addingTo } from '../../core/lists/historyLists';
import { dropLateDrafts, lookForTyped } from '../../core/page/dropLateDrafts';
import { apiClient } from '../../core/server/apiClient';
import { createdRecord, requiredRecord } from '../../core/server/requiredRecord';
import { pathPart } from '../../core/server/urls';
import type { ContactRecord } from './contactRecord';

export async function fetchContact(idResource: string): Promise<ContactRecord> {
  return requiredRecord(await apiClient.apiGet(`contact/${pathPart(idResource)}?fields=+cmr-shelf&format=json`));
}

/**
 * Call after reading a list of contacts. Drops what was typed about other contacts if they have been deleted or
 * archived.
 */
export const lookForTypedContacts = (listed: ContactRecord[]) =>
  lookForTyped('contact', listed, async (id) => {
    const { deleted } = await fetchContact(id);
    if (deleted) dropLateDrafts(`contact ${id}`);
  });

/** Creates a contact who works for a customer, on a shelf. */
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
  // The server expects the record's fields twice: bare, and again in `resource`.
  const body = { ...contact, resource: contact };
  const creation = apiClient.apiPost('contact?fields=+cmr-shelf&format=json', body).then(createdRecord<ContactRecord>);
  return addingTo('contactList', creation);
}

/** Saves a contact. Needs the whole record, with the fields that the app does not know. */
export const updateContact = (contact: ContactRecord) =>
  apiClient.apiPostRepeatable(`contact/${pathPart(contact['id-resource'] ?? '')}?format=json`, { resource: contact });

export const deleteContact = (idResource: string) =>
  apiClient.apiDelete(`contact/${pathPart(idResource)}/delete?format=json`);
