import { lazy } from 'react';
import { Route } from 'react-router';
import { RecordRoute } from './RecordRoute';

const CustomerSheetScreen = lazy(async () => ({
  default: (await import('../customers/sheet/CustomerSheetScreen')).CustomerSheetScreen,
}));
const DirectionScreen = lazy(async () => ({ default: (await import('../shell/DirectionScreen')).DirectionScreen }));

export const customerRoutes = [
  ...['/customer/:cmr_uid', '/customer-delivered/:cmr_uid'].map((path) => (
    <Route key={path} path={path} element={<RecordRoute Screen={CustomerSheetScreen} param="cmr_uid" />} />
  )),
  ...['/direction/:dest', '/direction/:dest/:from'].map((path) => (
    <Route key={path} path={path} element={<DirectionScreen />} />
  )),
];
