import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { ActionColorText, AuthPage, AuthPageBrand } from '../../../shell/login/AuthPage';
import { TopBar } from '../../../shell/top-bar/TopBar';
import { PasswordForm } from './PasswordForm';

const testIds = { inputPrefix: '', cancel: 'back-button', submit: 'password-submit-button' };

/** The form for a new password as a page of its own, for users who come by its address. */
export function ChangePasswordScreen() {
  const { t } = useTranslation();
  const navigate = useNavigate();

  return (
    <>
      <TopBar title=" " $isLogin hideBackButton hideSettings />
      <AuthPage>
        <PasswordForm
          heading={
            <>
              <AuthPageBrand />
              <Typography component="h1">{t('password-change')}</Typography>
            </>
          }
          onCancel={() => void navigate(-1)}
          renderMessage={(message) => <ActionColorText data-testid="auth-error-message">{message}</ActionColorText>}
          testIds={testIds}
        />
      </AuthPage>
    </>
  );
}
