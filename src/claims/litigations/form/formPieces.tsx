import Check from '@mui/icons-material/Check';
import { styled } from '@mui/material/styles';
import { type PropsWithChildren, type ReactNode, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { CancelButton } from '../../../controls/buttons/CancelButton';
import { Modal } from '../../../controls/dialogs/Modal';
import { StickyButtonRow } from '../../../controls/forms/ButtonRow';
import { FormEndBar } from '../../../controls/forms/EditActionBar';
import { Hint } from '../../../controls/sections/Column';
import { useOnChange } from '../../../core/page/useOnChange';
import type { TextKey } from '../../../core/translator';
import { useMoveOn } from '../../../shell/screen/useMoveOn';
import { updateLitigationInBreadcrumbs } from '../litigationHistory';
import type { LitigationRecord } from '../litigationRecord';

interface ButtonsProps {
  form: { send(): unknown; cancel(): void; saved?: unknown; isSending?: boolean };
  /** The main button's text. */
  text: TextKey;
}

function Buttons({ form, text }: ButtonsProps) {
  const { t } = useTranslation();
  return (
    <>
      <CancelButton onClick={form.cancel} disabled={form.isSending} />
      {/* Says "save" once the record exists, because only its photos are left to send. */}
      <AppButton onClick={form.send} disabled={form.isSending}>
        {t(form.saved ? 'save-2' : text)}
      </AppButton>
    </>
  );
}

/** The buttons at the end of a form that fills the screen. */
export const FormActionBar = (props: ButtonsProps) => (
  <FormEndBar>
    <Buttons {...props} />
  </FormEndBar>
);

interface FormDialogProps extends ButtonsProps {
  title: string;
  /** The dialog's largest width on a tablet. */
  maxWidth: string;
  /** Called by a tap beside the dialog or by Escape. What was typed stays. */
  close: () => void;
}

export function FormDialog({ title, maxWidth, close, children, ...buttons }: PropsWithChildren<FormDialogProps>) {
  return (
    <Modal $show modalClosed={close} title={title} $width="100%" $maxWidth={maxWidth} fillsPhoneWidth $maxHeight="100%">
      <div style={{ padding: '1rem 1rem 0' }}>{children}</div>
      <StickyButtonRow>
        <Buttons {...buttons} />
      </StickyButtonRow>
    </Modal>
  );
}

const ConfirmationBox = styled('div')({
  display: 'grid',
  justifyItems: 'center',
  gap: '0.5rem',
  margin: '1.5rem',
  padding: '1.5rem',
  border: '1px solid #000',
  textAlign: 'center',
});

const successBadge = {
  fontSize: '4.5rem',
  padding: '0.25rem',
  borderRadius: '50%',
  color: '#fff',
  background: 'var(--success)',
};

const confirmations = {
  claim: { title: 'litigation-open', yours: 'your-litigation', isOpen: 'lit-is-open', next: 'redirected-to-lit' },
  ticket: { title: 'ticket-open', yours: 'your-ticket', isOpen: 'ticket-is-open', next: 'redirected-to-ticket' },
};

/** Says that a record was created, in place of its form, until the record's own screen opens. */
export function Confirmation({ kind, code }: { kind: keyof typeof confirmations; code: string }) {
  const { t } = useTranslation();
  const { title, yours, isOpen, next } = confirmations[kind];
  return (
    <ConfirmationBox role="status">
      <Check style={successBadge} />
      <strong style={{ marginTop: '0.5rem', fontSize: '1.25rem' }}>{t(title)}</strong>
      <div style={{ fontSize: '0.9rem' }}>
        {t(yours)} <strong>n°{code}</strong> {t(isOpen)}.
      </div>
      <Hint>{t(next)}</Hint>
    </ConfirmationBox>
  );
}

interface FormOrDetailProps {
  litigation: LitigationRecord;
  canChange: (litigation: LitigationRecord) => boolean;
  /** The address of the record's own screen. */
  path: string;
}

/**
 * Shows the form of a record, or opens the record's own screen when it may not be changed. A form that is open already
 * stays, so that it keeps its text.
 */
export function FormOrDetail({ litigation, canChange, path, children }: PropsWithChildren<FormOrDetailProps>) {
  const [isForm] = useState(() => canChange(litigation));
  return isForm ? children : <LeadToDetail litigation={litigation} path={path} />;
}

function LeadToDetail({ litigation, path }: Omit<FormOrDetailProps, 'canChange'>): ReactNode {
  const moveOn = useMoveOn();
  useOnChange([], () => {
    // The history may already hold that screen, with an older state of the record.
    updateLitigationInBreadcrumbs(litigation);
    moveOn(path);
  });
  return null;
}
