import type { ReactNode } from 'react';
import { AppButton } from '../../controls/buttons/AppButton';
import { Modal } from '../../controls/dialogs/Modal';
import { ButtonRow } from '../../controls/forms/ButtonRow';

interface DialogButton {
  label: string;
  /** The dialog closes afterwards. */
  click?: () => unknown;
  disabled?: boolean;
}

interface OrderConfirmDialogProps {
  title: string;
  icon?: ReactNode;
  /** Its line breaks show. */
  text?: string;
  /** Above the text. */
  children?: ReactNode;
  back?: DialogButton;
  confirm: DialogButton;
  onClose: () => void;
}

/** Every dialog of order entry. It shows for as long as it is drawn. */
export function OrderConfirmDialog({ title, icon, text, children, back, confirm, onClose }: OrderConfirmDialogProps) {
  const button = ({ label, click, disabled }: DialogButton, variant?: 'outlined') => (
    <AppButton
      variant={variant}
      disabled={disabled}
      onClick={() => {
        click?.();
        onClose();
      }}
    >
      {label}
    </AppButton>
  );
  return (
    <Modal $show modalClosed={onClose} title={title} $width="max(40vw, 30rem)" $maxWidth="600px" $maxHeight="70vh">
      <div style={{ display: 'grid', gap: '1rem', padding: '1.25rem' }}>
        {children}
        {text && (
          <p style={{ display: 'flex', alignItems: 'center', gap: '1rem', margin: 0, whiteSpace: 'pre-line' }}>
            {icon}
            {text}
          </p>
        )}
        <ButtonRow style={{ marginTop: '0.5rem' }}>
          {back && button(back, 'outlined')}
          {button(confirm)}
        </ButtonRow>
      </div>
    </Modal>
  );
}
