import Box from '@mui/material/Box';
import Dialog from '@mui/material/Dialog';
import Typography from '@mui/material/Typography';
import { useId } from 'react';
import { useTranslation } from 'react-i18next';
import { BriselButton } from '../controls/BriselButton';

interface BriselConfirmDialogProps {
  title: string;
  text?: string;
  confirmBtnText: string;
  confirmAction: () => void;
  disableConfirm?: boolean;
  close: () => void;
  children?: React.ReactNode;
}

/** Asks the user to confirm an action. Open as long as it is rendered; Enter in one of its fields confirms. */
export function BriselConfirmDialog(props: BriselConfirmDialogProps) {
  const { title, text, confirmBtnText, confirmAction, disableConfirm, close, children } = props;
  const { t } = useTranslation();
  const titleId = useId();
  const confirm = (event: React.SyntheticEvent) => {
    event.preventDefault();
    if (!disableConfirm) confirmAction();
  };

  return (
    <Dialog
      open
      onClose={close}
      aria-labelledby={titleId}
      slotProps={{ paper: { sx: { width: '100%', margin: '1rem', borderRadius: '10px' } } }}
    >
      <Box component="form" noValidate onSubmit={confirm} sx={{ padding: { xs: '1rem', sm: '1.5rem' } }}>
        <Typography
          id={titleId}
          component="h2"
          style={{ marginBottom: '1rem', fontSize: '1.2rem', fontWeight: 600, textAlign: 'center' }}
        >
          {title}
        </Typography>
        {text && <Typography sx={{ color: 'var(--text-color)', textAlign: 'center' }}>{text}</Typography>}
        {children}
        <Box sx={{ display: 'flex', justifyContent: 'space-between', gap: '0.5rem', marginTop: '1.5rem' }}>
          <BriselButton variant="outlined" onClick={close}>
            {t('general:cancel')}
          </BriselButton>
          <BriselButton type="submit" disabled={disableConfirm}>
            {confirmBtnText}
          </BriselButton>
        </Box>
      </Box>
    </Dialog>
  );
}
