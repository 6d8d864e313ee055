import { useTranslation } from 'react-i18next';
import { ConfirmDeleteDialog, type ConfirmDialogProps } from '../../controls/dialogs/ConfirmDialogs';

/** The question before a visit or a task is deleted. */
export function DeleteEventDialog({ kind, ...dialog }: ConfirmDialogProps & { kind: 'visit' | 'task' }) {
  const { t } = useTranslation();
  return (
    <ConfirmDeleteDialog title={t(`do-you-confirm-deleting-this-${kind}`)} confirmBtnText={t('confirm')} {...dialog} />
  );
}
