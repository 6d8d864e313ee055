import Close from '@mui/icons-material/Close';
import Dialog from '@mui/material/Dialog';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import IconButton from '@mui/material/IconButton';
import { useId } from 'react';
import { useTranslation } from 'react-i18next';

interface BriselDialogProps {
  open: boolean;
  title: string;
  /** Called on Escape, on a click outside, and on the cross that `withCross` shows. */
  onClose: () => void;
  withCross?: boolean;
  actions: React.ReactNode;
  children: React.ReactNode;
}

/** The common look of the editor's dialogs. */
export function BriselDialog({ open, title, onClose, withCross, actions, children }: BriselDialogProps) {
  const { t } = useTranslation();
  const titleId = useId();
  return (
    <Dialog open={open} onClose={onClose} aria-labelledby={titleId} maxWidth="sm">
      <DialogTitle
        id={titleId}
        sx={{
          padding: withCross ? '0.5rem 3rem' : '0.5rem',
          textAlign: 'center',
          fontSize: '1rem',
          fontWeight: 600,
          backgroundColor: 'var(--very-light-grey)',
          borderBottom: '1px solid var(--medium-grey)',
        }}
      >
        {title}
      </DialogTitle>
      {withCross && (
        <IconButton aria-label={t('customer:close')} onClick={onClose} sx={{ position: 'absolute', top: 0, right: 0 }}>
          <Close />
        </IconButton>
      )}
      <DialogContent sx={{ minWidth: { sm: '20rem' } }}>{children}</DialogContent>
      <DialogActions sx={{ padding: '1rem', flexWrap: 'wrap', gap: '0.5rem' }}>{actions}</DialogActions>
    </Dialog>
  );
}
