import { addingTo } from '../../core/lists/historyLists';
import { apiClient } from '../../core/server/apiClient';
import { createdRecord, requiredRecord } from '../../core/server/requiredRecord';
import { pathPart } from '../../core/server/urls';
import type { ContactRecord } from './contactRecord';

export async function fetchContact(idResource: string): Promise<ContactRecord> {
  return requiredRecord(await apiClient.apiGet(`contact/${pathPart(idResource)}?fields=+cmr-shelf&format=json`));
}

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
