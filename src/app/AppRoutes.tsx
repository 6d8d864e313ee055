import { Route, Routes } from 'react-router';
import { LoginScreen } from '../shell/login/LoginScreen';
import { LogoutScreen } from '../shell/login/LogoutScreen';
import { HomeScreen } from './home/HomeScreen';

/** What the address shows once a user has signed in. Each screen is a download of its own. */
export function AppRoutes() {
  return (
    <Routes>
      {['/', '/index.html', '/OTHtml.crv.html'].map((path) => (
        <Route key={path} path={path} element={<HomeScreen />} />
      ))}
      <Route path="/login/:url_step" element={<LoginScreen />} />
      <Route path="/logout" element={<LogoutScreen />} />
    </Routes>
  );
}
