import { Route } from 'react-router';
import { lazyComponent } from '../controls/lazyComponent';
import type { AppConfig } from '../core/config/defaultAppConfig';

const OrdersScreen = lazyComponent(async () => (await import('../orders/list/OrdersScreen')).OrdersScreen);

export const orderRoutes = ({ order }: AppConfig) =>
  order.showModule && <Route path="/orders" element={<OrdersScreen />} />;
