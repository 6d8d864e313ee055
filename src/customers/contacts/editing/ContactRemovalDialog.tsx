import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import { ConfirmDeleteDialog, StampedConfirmDialog } from '../../../controls/dialogs/ConfirmDialogs';
import { useAppSelector } from '../../../core/store/appStore';
import type { ContactRecord } from '../contactRecord';
import { removeContact } from './removeContact';

export interface ContactRemoval {
  contact: ContactRecord;
  onRemoved: () => void;
  /** The text of the button that deletes. */
  deleteText: string;
  /** Shows the question again when the server refuses the removal. */
  asksAgain?: boolean;
}

/** Asks before a contact is deleted, or archived where the configuration says so. */
export function ContactRemovalDialog(props: ContactRemoval & { close: () => void }) {
  const { contact, close, onRemoved, deleteText, asksAgain } = props;
  const { t } = useTranslation();
  const isDeleting = useAppSelector((state) => state.user.config.contact['physical-deletion']);
  const [isSending, setIsSending] = useState(false);

  const remove = async () => {
    setIsSending(true);
    const isGone = await removeContact(contact, isDeleting);
    if (isGone || !asksAgain) close();
    if (isGone) onRemoved();
    setIsSending(false);
  };

  const Dialog = isDeleting ? ConfirmDeleteDialog : StampedConfirmDialog;
  return (
    <Dialog
      // Hidden while the request runs, so that nobody confirms twice.
      $open={!isSending}
      setOpen={close}
      confirmAction={remove}
      title={t(isDeleting ? 'do-you-confirm-deleting-this-contact' : 'do-you-confirm-archiving-this-contact')}
      text={t('be-careful-this-step-cant-be-undone')}
      confirmBtnText={isDeleting ? deleteText : t('confirm')}
    />
  );
}
