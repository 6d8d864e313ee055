import type { FormEvent, ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import { AppButton } from '../../../controls/buttons/AppButton';
import { CancelButton } from '../../../controls/buttons/CancelButton';
import { FormInput } from '../../../controls/forms/FormInput';
import { useFirstWrongField } from '../../../controls/forms/useFirstWrongField';
import type { PasswordField } from './passwordRules';
import { useChangePassword } from './useChangePassword';

const fields: { field: PasswordField; name: string; autoComplete: string }[] = [
  { field: 'old', name: 'old-password', autoComplete: 'current-password' },
  { field: 'new', name: 'new-password', autoComplete: 'new-password' },
  { field: 'confirmation', name: 'confirm-password', autoComplete: 'new-password' },
];

interface PasswordFormProps {
  heading: ReactNode;
  onCancel: () => void;
  /** Renders the message that says what is wrong. */
  renderMessage: (message: string) => ReactNode;
  testIds: { inputPrefix: string; cancel: string; submit: string };
}

export function PasswordForm({ heading, onCancel, renderMessage, testIds }: PasswordFormProps) {
  const { t } = useTranslation();
  const { typed, type, empty, message, isSending, submit } = useChangePassword();

  const send = (event: FormEvent) => {
    event.preventDefault();
    if (!isSending) void submit();
  };

  return (
    <form ref={useFirstWrongField(empty)} onSubmit={send} noValidate>
      {heading}
      {fields.map(({ field, name, autoComplete }) => (
        <FormInput
          key={field}
          inputType="password"
          id={name}
          label={t(name)}
          autoComplete={autoComplete}
          value={typed[field]}
          changed={(text) => type(field, text)}
          touched
          error={empty.includes(field) && t('password-mandatory')}
          testId={`${testIds.inputPrefix}${name}-input`}
        />
      ))}
      <div role="alert">{message && renderMessage(message)}</div>
      <div style={{ display: 'flex', justifyContent: 'center', flexWrap: 'wrap', gap: '0.5rem', marginTop: '1rem' }}>
        <CancelButton onClick={onCancel} testId={testIds.cancel} />
        <AppButton type="submit" disabled={isSending} testId={testIds.submit}>
          {t('confirm')}
        </AppButton>
      </div>
    </form>
  );
}
