import DeleteIcon from '@mui/icons-material/Delete';
import ErrorIcon from '@mui/icons-material/Error';
import Dialog, { type DialogProps } from '@mui/material/Dialog';
import DialogActions from '@mui/material/DialogActions';
import DialogContent from '@mui/material/DialogContent';
import DialogTitle from '@mui/material/DialogTitle';
import { type ReactNode, useId } from 'react';
import { useTranslation } from 'react-i18next';
import { rememberOnDevice } from '../../core/store/rememberOnDevice';
import { AppButton } from '../buttons/AppButton';

export interface ConfirmDialogProps {
  $open: boolean;
  setOpen: (open: boolean) => void;
  /** Called when the user confirms. The dialog stays open until its owner closes it. */
  confirmAction: () => unknown;
  /** Called when the user leaves the dialog without confirming. */
  onClose?: () => void;
  title?: ReactNode;
  text?: string;
  customContent?: ReactNode;
  /** Replaces the text "cancel". */
  cancelBtnText?: string;
  /** Replaces the text "confirm", and before a deletion "delete". */
  confirmBtnText?: string;
  fullWidth?: boolean;
  $maxWidth?: DialogProps['maxWidth'];
  displayButtonActions?: boolean;
  /** Remembers in local storage, under this key, when the user last refused (in milliseconds since 1970). */
  href?: string;
  testId?: string;
}

interface StampedConfirmDialogProps extends ConfirmDialogProps {
  titleIcon?: ReactNode;
  /** The name of a colour token, such as "--action". */
  confirmBtnColor?: string;
  confirmBtnIcon?: ReactNode;
}

export function StampedConfirmDialog({
  $open,
  setOpen,
  confirmAction,
  onClose,
  title,
  titleIcon,
  text,
  customContent,
  cancelBtnText,
  confirmBtnText,
  confirmBtnColor,
  confirmBtnIcon,
  fullWidth,
  $maxWidth,
  displayButtonActions = true,
  href,
  testId,
}: StampedConfirmDialogProps) {
  const { t } = useTranslation();
  const textId = useId();

  function dismiss() {
    if (href) rememberOnDevice(href, String(Date.now()));
    setOpen(false);
    onClose?.();
  }

  return (
    <Dialog
      open={$open}
      onClose={dismiss}
      // Clicks in the dialog must not reach the card that opened it.
      onClick={(event) => event.stopPropagation()}
      fullWidth={fullWidth}
      maxWidth={$maxWidth}
      aria-describedby={textId}
      data-testid={testId}
    >
      {title && (
        <DialogTitle
          sx={{ display: 'flex', alignItems: 'center', justifyContent: 'center', gap: 1, font: 'inherit' }}
          style={{ fontSize: '1.2rem', fontWeight: 600 }}
        >
          {titleIcon}
          {title}
        </DialogTitle>
      )}
      <DialogContent id={textId} sx={{ color: 'var(--text-color)', '&&&': { paddingTop: { sm: '20px' } } }}>
        {text}
        {customContent}
      </DialogContent>
      {displayButtonActions && (
        <DialogActions
          sx={{
            flexWrap: 'wrap',
            gap: { xs: 1, sm: 0 },
            justifyContent: { xs: 'space-around', sm: 'flex-end' },
            padding: { xs: '8px 8px 20px', sm: '20px 24px' },
          }}
        >
          <AppButton variant="outlined" onClick={dismiss}>
            {cancelBtnText ?? t('cancel')}
          </AppButton>
          <AppButton onClick={confirmAction} bgColor={confirmBtnColor} startIcon={confirmBtnIcon}>
            {confirmBtnText ?? t('confirm')}
          </AppButton>
        </DialogActions>
      )}
    </Dialog>
  );
}

/** Asks before a deletion. Without a `text` of its own it warns that this cannot be undone. */
export function ConfirmDeleteDialog(props: ConfirmDialogProps) {
  const { t } = useTranslation();
  return (
    <StampedConfirmDialog
      text={t('be-careful-this-step-cant-be-undone')}
      confirmBtnText={t('delete')}
      {...props}
      titleIcon={<ErrorIcon color="error" />}
      confirmBtnColor="--action"
      confirmBtnIcon={<DeleteIcon />}
    />
  );
}
