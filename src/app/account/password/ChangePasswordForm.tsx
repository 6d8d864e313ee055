import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { PasswordForm } from './PasswordForm';

const testIds = {
  inputPrefix: 'corvia-',
  cancel: 'corvia-password-cancel-button',
  submit: 'corvia-password-submit-button',
};

/** The password tab of the account. */
export function ChangePasswordForm({ onCancel }: { onCancel: () => void }) {
  const { t } = useTranslation();
  return (
    <PasswordForm
      heading={
        <Typography component="h2" sx={{ fontWeight: 'bold' }}>
          {t('password-change')}
        </Typography>
      }
      onCancel={onCancel}
      renderMessage={(message) => (
        <Typography data-testid="corvia-password-error-message" sx={{ color: 'var(--error)' }}>
          {message}
        </Typography>
      )}
      testIds={testIds}
    />
  );
}
