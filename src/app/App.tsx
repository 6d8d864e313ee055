import Box from '@mui/material/Box';
import { Suspense, useEffect } from 'react';
import { useLocation } from 'react-router';
import { LoadingSpinner } from '../controls/LoadingSpinner';
import { lazyComponent } from '../controls/lazyComponent';
import { logError } from '../core/server/envelope';
import { useAppSelector } from '../core/store/appStore';
import { MainLayout } from '../shell/MainLayout';
import { Toasts } from '../shell/Toasts';
import { useConnectivityNotifications } from './connectivity';
import { PublicRoutes } from './PublicRoutes';
import { ScreenFailure } from './ScreenFailure';
import { SplashScreen } from './SplashScreen';
import { useStartUp } from './useStartUp';

const AppRoutes = lazyComponent(async () => (await import('./AppRoutes')).AppRoutes);

export function App() {
  const { pathname } = useLocation();
  const isStarted = useStartUp();
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.token));
  useConnectivityNotifications();

  // While the user types his password, so that nothing is left to fetch once he is in.
  useEffect(() => {
    if (isStarted) AppRoutes.preload().catch(logError);
  }, [isStarted]);

  return (
    // From right to left: the side menu comes after the content, and stands at its left.
    <Box data-test="component-app" sx={{ display: 'flex', flexDirection: 'row-reverse' }}>
      {isStarted ? (
        <MainLayout>
          <ScreenFailure path={pathname}>
            <Suspense fallback={<LoadingSpinner />}>{isSignedIn ? <AppRoutes /> : <PublicRoutes />}</Suspense>
          </ScreenFailure>
        </MainLayout>
      ) : (
        <SplashScreen />
      )}
      <Toasts />
    </Box>
  );
}
