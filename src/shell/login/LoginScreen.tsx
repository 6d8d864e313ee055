import { Suspense } from 'react';
import { lazyComponent } from '../../controls/lazyComponent';
import { TopBar } from '../top-bar/TopBar';
import { AuthPage } from './AuthPage';
import { CredentialsForm } from './CredentialsForm';
import { useLogin } from './useLogin';

// Most users have one shelf, and never see it.
const ShelfForm = lazyComponent(async () => (await import('./ShelfForm')).ShelfForm);

/** Sign in, choose the shelf to work on, and read why it failed. */
export function LoginScreen() {
  const login = useLogin();

  return (
    <>
      <TopBar $isLogin hideBackButton />
      <AuthPage>
        <Suspense>{login.step === 'credentials' ? <CredentialsForm {...login} /> : <ShelfForm {...login} />}</Suspense>
      </AuthPage>
    </>
  );
}
