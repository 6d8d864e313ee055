import { useEffect } from 'react';
import { Logo } from '../../controls/Logo';
import { useAppDispatch } from '../../core/store/appStore';
import { showBottomMenu } from '../../core/store/uiSlice';
import { TopBar } from '../top-bar/TopBar';
import { AuthPageBackdrop, AuthPageCard, AuthPageLogo } from './AuthPage';
import { CredentialsForm } from './CredentialsForm';
import { ShelfForm } from './ShelfForm';
import { useLogin } from './useLogin';

/** Sign in, choose the shelf to work on, and read why it failed. */
export function LoginScreen() {
  const login = useLogin();
  const dispatch = useAppDispatch();

  useEffect(() => {
    dispatch(showBottomMenu(false));
    return () => {
      dispatch(showBottomMenu(true));
    };
  }, [dispatch]);

  return (
    <>
      <TopBar title=" " $isLogin hideBackButton />
      <AuthPageBackdrop>
        <AuthPageCard>
          <AuthPageLogo>
            <Logo version="corvia-icon" noClick />
          </AuthPageLogo>
          {login.step === 'credentials' ? <CredentialsForm {...login} /> : <ShelfForm {...login} />}
        </AuthPageCard>
        <div style={{ position: 'fixed', bottom: 20, height: 40 }}>
          <Logo version="black" height={40} noClick />
        </div>
      </AuthPageBackdrop>
    </>
  );
}
