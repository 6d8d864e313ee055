import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { ChosenCustomers, ChosenSheet } from '../screens/chosenScreens';
import { recordRoute } from './recordRoute';

const CustomerBagListScreen = lazyComponent(
  async () => (await import('../../customers/bags/CustomerBagListScreen')).CustomerBagListScreen,
);
const CustomerBagDetailScreen = lazyComponent(
  async () => (await import('../../customers/bags/CustomerBagDetailScreen')).CustomerBagDetailScreen,
);
const DirectionScreen = lazyComponent(
  async () => (await import('../../shell/directions/DirectionScreen')).DirectionScreen,
);

export const customerRoutes = [
  ...['/customers', '/customers/:selectedTab'].map((path) => (
    <Route key={path} path={path} element={<ChosenCustomers />} />
  )),
  ...['/customer/:cmr_uid', '/customer-delivered/:cmr_uid'].map((path) => recordRoute(path, ChosenSheet)),
  <Route key="bags" path="/customer-bags" element={<CustomerBagListScreen />} />,
  recordRoute('/customer-bag/:id_resource', CustomerBagDetailScreen),
  ...['/direction/:dest', '/direction/:dest/:from'].map((path) => (
    <Route key={path} path={path} element={<DirectionScreen />} />
  )),
];
