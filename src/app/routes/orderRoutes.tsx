import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import type { AppConfig } from '../../core/config/defaultAppConfig';
import { hasOrderScreen } from '../../orders/hasOrderScreen';
import { recordRoute } from './recordRoute';

const OrdersScreen = lazyComponent(async () => (await import('../../orders/list/OrdersScreen')).OrdersScreen);
const OrderScreen = lazyComponent(async () => (await import('../../orders/entry/OrderScreen')).OrderScreen);

export const orderRoutes = (config: AppConfig) => (
  <>
    {config.order.showModule && <Route path="/orders" element={<OrdersScreen />} />}
    {hasOrderScreen(config) && recordRoute('/order/:idOrder', OrderScreen)}
  </>
);
