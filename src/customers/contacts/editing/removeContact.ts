import { isAxiosError } from 'axios';
import { notify } from '../../../core/page/notify';
import { runWithOverlay } from '../../../core/page/overlay';
import type { ApiResponse } from '../../../core/server/httpClient';
import { translator } from '../../../core/translator';
import type { ContactRecord } from '../contactRecord';
import { deleteContact, updateContact } from '../contactRequests';

/** A refusal is an answer too. */
async function answeredStatus(request: Promise<ApiResponse>): Promise<number> {
  try {
    return (await request).status;
  } catch (failure) {
    if (isAxiosError(failure) && failure.response) return failure.response.status;
    throw failure;
  }
}

/** Deletes or archives a contact, and says how it ended. Answers whether the contact is gone. */
export async function removeContact(contact: ContactRecord, isDeleting: boolean): Promise<boolean> {
  const { t } = translator;
  const send = () =>
    isDeleting ? deleteContact(contact['id-resource'] ?? '') : updateContact({ ...contact, deleted: true });
  const status = await runWithOverlay(() => answeredStatus(send()));
  if (status === undefined) return false;
  const isGone = status === 200 || status === 205;
  if (isGone) notify('success', t(isDeleting ? 'contact-deleted' : 'contact-archived'));
  else notify('error', `${status}: ${t(isDeleting ? 'cant-delete-contact' : 'cant-archive-contact')}`);
  return isGone;
}
