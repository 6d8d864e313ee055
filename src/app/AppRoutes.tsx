import { lazy } from 'react';
import { Route, Routes } from 'react-router';
import { LoginScreen } from '../shell/login/LoginScreen';
import { contactRoutes } from './contactRoutes';
import { customerRoutes } from './customerRoutes';
import { HomeScreen } from './home/HomeScreen';
import { sharedRoutes } from './sharedRoutes';

const ChangePasswordScreen = lazy(async () => ({
  default: (await import('./account/ChangePasswordScreen')).ChangePasswordScreen,
}));

/** What the address shows once a user has signed in. Each screen is a download of its own. */
export function AppRoutes() {
  return (
    <Routes>
      {['/', '/index.html', '/OTHtml.crv.html'].map((path) => (
        <Route key={path} path={path} element={<HomeScreen />} />
      ))}
      <Route path="/login/:url_step" element={<LoginScreen />} />
      <Route path="/change-password" element={<ChangePasswordScreen />} />
      {customerRoutes}
      {contactRoutes}
      {sharedRoutes}
    </Routes>
  );
}
