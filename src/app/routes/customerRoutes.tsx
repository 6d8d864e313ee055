import { Route } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { ChosenCustomers, ChosenSheet } from '../chosenScreens';
import { RecordRoute } from './RecordRoute';

const CustomerBagListScreen = lazyComponent(
  async () => (await import('../../customers/bags/CustomerBagListScreen')).CustomerBagListScreen,
);
const CustomerBagDetailScreen = lazyComponent(
  async () => (await import('../../customers/bags/CustomerBagDetailScreen')).CustomerBagDetailScreen,
);
const DirectionScreen = lazyComponent(async () => (await import('../../shell/DirectionScreen')).DirectionScreen);

export const customerRoutes = [
  ...['/customers', '/customers/:selectedTab'].map((path) => (
    <Route key={path} path={path} element={<ChosenCustomers />} />
  )),
  ...['/customer/:cmr_uid', '/customer-delivered/:cmr_uid'].map((path) => (
    <Route key={path} path={path} element={<RecordRoute Screen={ChosenSheet} param="cmr_uid" />} />
  )),
  <Route key="bags" path="/customer-bags" element={<CustomerBagListScreen />} />,
  <Route
    key="bag"
    path="/customer-bag/:id_resource"
    element={<RecordRoute Screen={CustomerBagDetailScreen} param="id_resource" />}
  />,
  ...['/direction/:dest', '/direction/:dest/:from'].map((path) => (
    <Route key={path} path={path} element={<DirectionScreen />} />
  )),
];
