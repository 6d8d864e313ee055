import { useLocation, useNavigate } from 'react-router';
import { useOnChange } from '../../core/page/useOnChange';
import { signOut } from './signOut';

/** The address that ends a session, also for the app itself when the server wants no more of it. */
export function LogoutScreen() {
  const navigate = useNavigate();
  const { key: arrival } = useLocation();

  // Of several requests that fail together, a later one may lead here before the screen has gone.
  useOnChange([arrival], () => {
    signOut();
    // Left in the browser's history, it would catch whoever goes back.
    void navigate('/', { replace: true });
  });

  return null;
}
