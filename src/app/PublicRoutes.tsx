import { Navigate, Route, Routes, useLocation } from 'react-router';
import { LoginScreen } from '../shell/login/LoginScreen';
import { sharedRoutes } from './sharedRoutes';

/** What the address shows before anybody has signed in. */
export function PublicRoutes() {
  const { pathname } = useLocation();
  const withoutSlash = pathname.length > 1 && pathname.endsWith('/') ? pathname.slice(0, -1) : undefined;
  return (
    <Routes>
      <Route path="/" element={<LoginScreen />} />
      {sharedRoutes}
      <Route path="*" element={<Navigate to={withoutSlash ?? '/'} replace />} />
    </Routes>
  );
}
