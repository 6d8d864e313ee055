/*
 * Turns each way of leaving the dialog into one `QuitChoice` for the caller. It keeps no state of
 * its own: the caller raises `open` and has to lower it after `handleClose`, since nothing here
 * hides the dialog.
 */
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { BriselButton } from '../controls/BriselButton';
import type { QuitChoice } from '../screen/useQuitCheck';
import { BriselDialog } from './BriselDialog';

interface QuitConfirmDialogProps {
  open: boolean;
  /**
   * Gets 'cancel' when the dialog itself is closed, 'ignore' from the outlined button and 'save'
   * from the other one.
   */
  handleClose: (choice: QuitChoice) => void;
}

/** Asks whether to save unsaved changes before leaving. */
export function QuitConfirmDialog({ open, handleClose }: QuitConfirmDialogProps) {
  const { t } = useTranslation();
  return (
    <BriselDialog
      open={open}
      title={t('BRS:confirm-quit')}
      onClose={() => handleClose('cancel')}
      withCross
      actions={
        <>
          <BriselButton variant="outlined" onClick={() => handleClose('ignore')}>
            {t('BRS:do-not-save')}
          </BriselButton>
          <BriselButton onClick={() => handleClose('save')}>{t('BRS:Sauvegarder')}</BriselButton>
        </>
      }
    >
      <Typography sx={{ paddingTop: '1rem', fontWeight: 'bold' }}>{t('BRS:confirm-quit-message')}</Typography>
    </BriselDialog>
  );
}
