import Alert, { type AlertProps } from '@mui/material/Alert';
import CircularProgress from '@mui/material/CircularProgress';
import Paper from '@mui/material/Paper';
import Snackbar, { type SnackbarCloseReason } from '@mui/material/Snackbar';
import { useState } from 'react';
import { createRoot, type Root } from 'react-dom/client';
import { briselTranslate } from '../texts/briselI18n';

type BriselSeverity = 'error' | 'success' | 'warning' | 'info' | 'loading';

/** How long a notice stays: nobody reads two sentences, such as that something may be saved, in three seconds. */
const shownMs = (message: string) => (message.length > 80 ? 8000 : 3000);
/** Pixels that a notice leaves free at the top, for the bar with back button and menu, which is never higher. */
const BELOW_HEADER = 75;
const fontFamily = '"Montserrat Variable", Montserrat, sans-serif';
const loadingBlue = 'rgb(0, 136, 255)';
const colours = { error: '#B60000', warning: '#E2B203', success: '#008373', info: '#035EDE' };

const BriselToastAlert = (props: AlertProps) => <Alert elevation={6} variant="filled" {...props} />;

interface BriselToastProps {
  severity: BriselSeverity;
  message: string;
  onClose?: () => void;
}

/** A short notice at the top right, which leaves by itself. */
function BriselToast({ severity, message, onClose }: BriselToastProps) {
  const [open, setOpen] = useState(true);
  const close = (_event?: unknown, reason?: SnackbarCloseReason) => {
    if (reason === 'clickaway') return;
    setOpen(false);
    onClose?.();
  };

  return (
    <Snackbar
      open={open}
      autoHideDuration={shownMs(message)}
      onClose={close}
      anchorOrigin={{ vertical: 'top', horizontal: 'right' }}
      sx={{ top: { xs: BELOW_HEADER, sm: BELOW_HEADER } }}
    >
      {severity === 'loading' ? (
        <Paper
          elevation={2}
          role="status"
          sx={{
            display: 'flex',
            alignItems: 'center',
            gap: 2,
            p: 2,
            borderLeft: `3px solid ${loadingBlue}`,
            color: 'var(--primary)',
            fontFamily,
          }}
        >
          <CircularProgress aria-hidden size={20} sx={{ color: loadingBlue }} />
          {message}
        </Paper>
      ) : (
        <BriselToastAlert
          severity={severity}
          onClose={() => close()}
          closeText={briselTranslate('customer:close')}
          sx={{ width: '100%', backgroundColor: colours[severity], color: 'white', fontFamily }}
        >
          {message}
        </BriselToastAlert>
      )}
    </Snackbar>
  );
}

let toastRoot: Root | undefined;
let shown = 0;

/** Shows the user a short notice, from any code. It replaces the notice before. */
export function briselNotify(severity: BriselSeverity, message: string): void {
  toastRoot ??= createRoot(document.body.appendChild(document.createElement('div')));
  shown += 1;
  toastRoot.render(<BriselToast key={shown} severity={severity} message={message} />);
}
