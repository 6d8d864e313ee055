import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { hasHostBridge } from '../../core/connection/hostBridge';
import { LogoutScreen } from '../../shell/login/LogoutScreen';

const MyAccountScreen = lazyComponent(async () => (await import('../account/MyAccountScreen')).MyAccountScreen);
const ServiceUnavailableScreen = lazyComponent(
  async () => (await import('../../shell/ServiceUnavailableScreen')).ServiceUnavailableScreen,
);
const SyncScreen = lazyComponent(async () => (await import('../../shell/replication/SyncScreen')).SyncScreen);

/** The routes that exist whether somebody has signed in or not. */
export const sharedRoutes = [
  <Route key="settings" path="/settings" element={<MyAccountScreen />} />,
  <Route key="service-unavailable" path="/service-unavailable" element={<ServiceUnavailableScreen />} />,
  <Route key="logout" path="/logout" element={<LogoutScreen />} />,
  ...(hasHostBridge ? [<Route key="sync" path="/synchronisation/:autostart" element={<SyncScreen />} />] : []),
];
