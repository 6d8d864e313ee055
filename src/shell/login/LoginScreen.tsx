import { Suspense } from 'react';
import { lazyComponent } from '../../controls/lazyComponent';
import { TopBar } from '../top-bar/TopBar';
import { AuthPage } from './AuthPage';
import { CredentialsForm } from './CredentialsForm';
import { useLogin } from './useLogin';

// Loaded lazily: most users have one shelf, and never see this form.
const ShelfForm = lazyComponent(async () => (await import('./ShelfForm')).ShelfForm);

/** The screen on which a user signs in, and chooses the shelf to work on. */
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
