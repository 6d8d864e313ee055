import CloseIcon from '@mui/icons-material/Close';
import Box from '@mui/material/Box';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { Modal } from '../../../controls/dialogs/Modal';
import type { Closing } from './useSaving';

/**
 * The only way out of a questionnaire's screen. When it cannot save, the user chooses to retry, to leave or to stay.
 */
export function CloseButton({ close, leave, stay, failure }: Closing) {
  const { t } = useTranslation();
  return (
    <>
      <AppButton variant="outlined" startIcon={<CloseIcon />} onClick={close}>
        {t('close')}
      </AppButton>
      {failure !== undefined && (
        <Modal $show modalClosed={stay} title={t('answers-not-saved')}>
          <Box sx={{ display: 'grid', gap: 2, p: 2 }}>
            <Typography role="alert" sx={{ fontWeight: 600 }}>
              {failure}
            </Typography>
            <Typography>{t('answers-kept-until-closed')}</Typography>
            <Box sx={{ display: 'flex', flexWrap: 'wrap', justifyContent: 'end', gap: 1 }}>
              <AppButton variant="outlined" onClick={leave}>
                {t('leave')}
              </AppButton>
              <AppButton onClick={close}>{t('retry')}</AppButton>
            </Box>
          </Box>
        </Modal>
      )}
    </>
  );
}
