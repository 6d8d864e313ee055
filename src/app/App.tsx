import Box from '@mui/material/Box';
import { lazy, Suspense, useEffect } from 'react';
import { LoadingSpinner } from '../controls/LoadingSpinner';
import { useAppSelector } from '../core/store/appStore';
import { MainLayout } from '../shell/MainLayout';
import { Toasts } from '../shell/Toasts';
import { useConnectivityNotifications } from './connectivity';
import { PublicRoutes } from './PublicRoutes';
import { SplashScreen } from './SplashScreen';
import { useStartUp } from './useStartUp';

const loadAppRoutes = () => import('./AppRoutes');
const AppRoutes = lazy(async () => ({ default: (await loadAppRoutes()).AppRoutes }));

export function App() {
  const isStarted = useStartUp();
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.token));
  useConnectivityNotifications();

  // While the user types his password, so that nothing is left to fetch once he is in.
  useEffect(() => {
    if (isStarted) void loadAppRoutes();
  }, [isStarted]);

  return (
    // From right to left: the side menu comes after the content, and stands at its left.
    <Box data-test="component-app" sx={{ display: 'flex', flexDirection: 'row-reverse' }}>
      {isStarted ? (
        <MainLayout>
          <Suspense fallback={<LoadingSpinner />}>{isSignedIn ? <AppRoutes /> : <PublicRoutes />}</Suspense>
        </MainLayout>
      ) : (
        <SplashScreen />
      )}
      <Toasts />
    </Box>
  );
}
