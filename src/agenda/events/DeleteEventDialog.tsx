import { useTranslation } from 'react-i18next';
import { ConfirmDeleteDialog } from '../../controls/dialogs/ConfirmDialogs';

interface DeleteEventDialogProps {
  kind: 'visit' | 'task';
  /** Of the button, in place of "confirm". */
  confirmText?: string;
  isOpen: boolean;
  close: () => void;
  /** Runs once the dialog has closed. */
  onConfirm: () => unknown;
}

/** The question before a visit or a task is deleted. */
export function DeleteEventDialog({ kind, confirmText, isOpen, close, onConfirm }: DeleteEventDialogProps) {
  const { t } = useTranslation();
  return (
    <ConfirmDeleteDialog
      $open={isOpen}
      setOpen={close}
      title={t(`do-you-confirm-deleting-this-${kind}`)}
      text={t('be-careful-this-step-cant-be-undone')}
      cancelBtnText={t('cancel')}
      confirmBtnText={confirmText ?? t('confirm')}
      confirmAction={() => {
        close();
        onConfirm();
      }}
    />
  );
}
