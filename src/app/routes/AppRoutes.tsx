import { Route, Routes } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { useAppSelector } from '../../core/store/appStore';
import { LoginScreen } from '../../shell/login/LoginScreen';
import { HomeScreen } from '../home/HomeScreen';
import { agendaRoutes } from './agendaRoutes';
import { collectionRoutes } from './collectionRoutes';
import { contactRoutes } from './contactRoutes';
import { customerRoutes } from './customerRoutes';
import { litigationRoutes } from './litigationRoutes';
import { marketingRoutes } from './marketingRoutes';
import { mediaRoutes } from './mediaRoutes';
import { messageRoutes } from './messageRoutes';
import { orderRoutes } from './orderRoutes';
import { productRoutes } from './productRoutes';
import { questionnaireRoutes } from './questionnaireRoutes';
import { recordRoute } from './recordRoute';
import { sharedRoutes } from './sharedRoutes';

const ChangePasswordScreen = lazyComponent(
  async () => (await import('../account/password/ChangePasswordScreen')).ChangePasswordScreen,
);
const PlanogramFrameScreen = lazyComponent(
  async () => (await import('../../store-checks/planograms/PlanogramFrameScreen')).PlanogramFrameScreen,
);

/** The routes of a signed-in user. Each screen is a download of its own, and exists only while its module is on. */
export function AppRoutes() {
  const config = useAppSelector((state) => state.user.config);
  return (
    <Routes>
      {['/', '/index.html', '/OTHtml.crv.html'].map((path) => (
        <Route key={path} path={path} element={<HomeScreen />} />
      ))}
      <Route path="/login/:url_step" element={<LoginScreen />} />
      <Route path="/change-password" element={<ChangePasswordScreen />} />
      {customerRoutes}
      {contactRoutes}
      {messageRoutes(config)}
      {litigationRoutes(config)}
      {orderRoutes(config)}
      {productRoutes(config)}
      {questionnaireRoutes(config)}
      {mediaRoutes}
      {marketingRoutes(config)}
      {config.collection.showModule && collectionRoutes}
      {agendaRoutes}
      {config.planogrammes.showModule && recordRoute('/planogram/:plano_id', PlanogramFrameScreen)}
      {sharedRoutes}
    </Routes>
  );
}
