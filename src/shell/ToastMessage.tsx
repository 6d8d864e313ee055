import Alert, { type AlertProps } from '@mui/material/Alert';
import CircularProgress from '@mui/material/CircularProgress';
import Paper from '@mui/material/Paper';
import Snackbar from '@mui/material/Snackbar';
import Typography from '@mui/material/Typography';
import { useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { Toast } from '../core/page/notify';
import { useOnChange } from '../core/page/useOnChange';

const colors = {
  error: { backgroundColor: '#B60000' },
  // White text could not be read on this yellow.
  warning: { backgroundColor: '#E2B203', color: 'var(--primary)' },
  success: { backgroundColor: '#008373' },
  info: { backgroundColor: '#035EDE' },
};
const SHOWN_MS = 3000;
const loadingColor = 'rgb(0, 136, 255)';

function FilledAlert(props: AlertProps) {
  return <Alert elevation={6} variant="filled" {...props} />;
}

interface ToastMessageProps extends Omit<Toast, 'id'> {
  onClose: () => void;
}

/** A notice at the top right that leaves by itself, or at a tap on it; a tap elsewhere does not take it away. */
export function ToastMessage({ severity, message, onClose }: ToastMessageProps) {
  const { t } = useTranslation();
  const [open, setOpen] = useState(true);
  const close = () => {
    setOpen(false);
    onClose();
  };
  // The kit's own timer rests under the pointer, and after a touch: the notice would stay over the button just pressed.
  useOnChange([], () => {
    const timer = setTimeout(close, SHOWN_MS);
    return () => clearTimeout(timer);
  });

  return (
    <Snackbar
      open={open}
      anchorOrigin={{ vertical: 'top', horizontal: 'right' }}
      onClose={(_, reason) => reason !== 'clickaway' && close()}
      // The notice lies under the top bar, whose back button the user may want just now.
      sx={{ paddingBottom: '3px', zIndex: 2100, '&&': { top: 'calc(var(--header-height) + 8px)' } }}
    >
      {severity === 'loading' ? (
        <Paper
          elevation={2}
          role="status"
          sx={{
            display: 'flex',
            alignItems: 'center',
            borderLeft: `3px solid ${loadingColor}`,
            borderRadius: '3px',
            padding: '10px',
          }}
        >
          <CircularProgress aria-hidden size={20} sx={{ color: loadingColor, marginRight: 2 }} />
          <Typography variant="body2" sx={{ color: 'var(--primary)' }}>
            {message}
          </Typography>
        </Paper>
      ) : (
        <FilledAlert
          severity={severity}
          onClick={close}
          onClose={close}
          closeText={t('close')}
          sx={{ width: '100%', ...colors[severity] }}
        >
          <Typography variant="body2" sx={{ color: 'inherit', whiteSpace: 'pre-line' }}>
            {message}
          </Typography>
        </FilledAlert>
      )}
    </Snackbar>
  );
}
