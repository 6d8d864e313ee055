import { Navigate, Route, Routes } from 'react-router';
import { LoginScreen } from '../../shell/login/LoginScreen';
import { sharedRoutes } from './sharedRoutes';

/** The routes before anybody has signed in. */
export function PublicRoutes() {
  return (
    <Routes>
      <Route path="/" element={<LoginScreen />} />
      {sharedRoutes}
      <Route path="*" element={<Navigate to="/" replace />} />
    </Routes>
  );
}
