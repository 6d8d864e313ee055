import { notify } from '../../../core/page/notify';
import { runWithOverlay } from '../../../core/page/overlay';
import { failureStatus, failureText } from '../../../core/server/failureKinds';
import { forgetDrafts } from '../../../core/store/drafts';
import { translator } from '../../../core/translator';
import { changeContact, removeContactFromBreadcrumbs } from '../contactHistory';
import type { ContactRecord } from '../contactRecord';
import { deleteContact, updateContact } from '../contactRequests';
import { contactDraft } from './useContactEdit';

/** Deletes or archives a contact, and tells the user the result. Resolves to whether the contact is gone. */
export async function removeContact(contact: ContactRecord, isDeleting: boolean): Promise<boolean> {
  const { t } = translator;
  const id = contact['id-resource'] ?? '';
  const notDone = (status?: number) => `${status}: ${t(isDeleting ? 'cant-delete-contact' : 'cant-archive-contact')}`;
  const isGone = await runWithOverlay(async () => {
    const send = async (newest: ContactRecord) => {
      const removed = { ...newest, deleted: true };
      const request = isDeleting ? deleteContact(id) : updateContact(removed);
      const answer = await request.catch((failure) => {
        throw failureText(failure, { failed: notDone(failureStatus(failure)) });
      });
      if (answer && answer.status !== 200 && answer.status !== 205) throw notDone(answer.status);
      // A change that waits for this one posts the contact as it is returned here, and must not bring him back.
      return removed;
    };
    await changeContact(contact, send);
    removeContactFromBreadcrumbs(contact);
    forgetDrafts(contactDraft(id));
    notify('success', t(isDeleting ? 'contact-deleted' : 'contact-archived'));
    return true;
  }, 'white');
  return isGone ?? false;
}
