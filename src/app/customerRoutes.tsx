import { Route } from 'react-router';
import { lazyComponent } from '../controls/lazyComponent';
import { appEdition } from '../core/config/edition';
import { RecordRoute } from './RecordRoute';

const CustomersScreen = lazyComponent(async () => (await import('./CustomerDirectory')).CustomerDirectory);
const CustomerSheet = lazyComponent(async () => (await import('./CustomerSheet')).CustomerSheet);
const CustomerBagListScreen = lazyComponent(
  async () => (await import('../customers/bags/CustomerBagListScreen')).CustomerBagListScreen,
);
const CustomerBagDetailScreen = lazyComponent(
  async () => (await import('../customers/bags/CustomerBagDetailScreen')).CustomerBagDetailScreen,
);
const DirectionScreen = lazyComponent(async () => (await import('../shell/DirectionScreen')).DirectionScreen);

// The other edition has a customers screen of its own.
const directoryPaths = appEdition === 'CORVIA' ? ['/customers', '/customers/:selectedTab'] : [];

export const customerRoutes = [
  ...directoryPaths.map((path) => <Route key={path} path={path} element={<CustomersScreen />} />),
  ...['/customer/:cmr_uid', '/customer-delivered/:cmr_uid'].map((path) => (
    <Route key={path} path={path} element={<RecordRoute Screen={CustomerSheet} param="cmr_uid" />} />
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
