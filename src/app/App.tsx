import Box from '@mui/material/Box';
import { Suspense, useEffect, useState } from 'react';
import { useLocation } from 'react-router';
import { lazyComponent } from '../controls/lazyComponent';
import { DownloadBar } from '../controls/progress/DownloadBar';
import { LoadingSpinner } from '../controls/progress/LoadingSpinner';
import { logError } from '../core/server/envelope';
import { useAppSelector } from '../core/store/appStore';
import { useSignOutElsewhere } from '../shell/login/signOutEverywhere';
import { MainLayout } from '../shell/MainLayout';
import { Toasts } from '../shell/Toasts';
import { PublicRoutes } from './routes/PublicRoutes';
import { ScreenFailure } from './ScreenFailure';
import { SplashScreen } from './SplashScreen';
import { useConnectivityNotifications } from './useConnectivityNotifications';
import { useStartUp } from './useStartUp';

const AppRoutes = lazyComponent(async () => (await import('./routes/AppRoutes')).AppRoutes);

export function App() {
  const { pathname } = useLocation();
  const isStarted = useStartUp();
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.token));
  const [areRoutesThere, setAreRoutesThere] = useState(false);
  useConnectivityNotifications();
  useSignOutElsewhere();

  // Downloads the screens' routes while the user types his password, so that nothing is left to wait for once he is in.
  useEffect(() => {
    if (!isStarted) return;
    void AppRoutes.preload()
      .catch(logError)
      .then(() => setAreRoutesThere(true));
  }, [isStarted]);

  const signedInRoutes = areRoutesThere ? <AppRoutes /> : <LoadingSpinner />;
  const routes = isSignedIn ? signedInRoutes : <PublicRoutes />;

  return (
    // From right to left, because later items are painted on top: the side menu stands at the left, above the content.
    <Box data-test="component-app" sx={{ display: 'flex', flexDirection: 'row-reverse' }}>
      {isStarted ? (
        <MainLayout>
          <ScreenFailure path={pathname}>
            <Suspense fallback={<LoadingSpinner />}>{routes}</Suspense>
          </ScreenFailure>
        </MainLayout>
      ) : (
        <SplashScreen />
      )}
      <DownloadBar />
      <Toasts />
    </Box>
  );
}
