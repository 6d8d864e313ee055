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
import { useMoveOn } from '../../../shell/screen/useMoveOn';
import { updateLitigationInBreadcrumbs } from '../litigationHistory';
import type { LitigationRecord } from '../litigationRecord';

interface ButtonsProps {
  form: { send(): unknown; cancel(): void; saved?: unknown; isSending?: boolean };
  /** Key of what the main button says. */
  text: string;
}

function Buttons({ form, text }: ButtonsProps) {
  const { t } = useTranslation();
  return (
    <>
      <CancelButton onClick={form.cancel} disabled={form.isSending} />
      {/* Once the record exists, only its photos are left to save. */}
      <AppButton onClick={form.send} disabled={form.isSending}>
        {t(form.saved ? 'save-2' : text)}
      </AppButton>
    </>
  );
}

/** Ends a form that fills the screen. */
export const FormActionBar = (props: ButtonsProps) => (
  <FormEndBar>
    <Buttons {...props} />
  </FormEndBar>
);

interface FormDialogProps extends ButtonsProps {
  title: string;
  /** On a tablet. */
  maxWidth: string;
  /** A tap beside it, or escape: what was typed stays. */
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

/** Stands in the form's place until the screen of the new record has come. */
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
  /** The record's own screen. */
  path: string;
}

/** The form of a record, or the way to its own screen where it may not be changed. An open form keeps its text. */
export function FormOrDetail({ litigation, canChange, path, children }: PropsWithChildren<FormOrDetailProps>) {
  const [isForm] = useState(() => canChange(litigation));
  return isForm ? children : <LeadToDetail litigation={litigation} path={path} />;
}

function LeadToDetail({ litigation, path }: Omit<FormOrDetailProps, 'canChange'>): ReactNode {
  const moveOn = useMoveOn();
  useOnChange([], () => {
    // That screen may lie behind, and still hold the record as it was.
    updateLitigationInBreadcrumbs(litigation);
    moveOn(path);
  });
  return null;
}
