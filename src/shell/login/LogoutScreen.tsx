import { useLocation, useNavigate } from 'react-router';
import { useOnChange } from '../../core/page/useOnChange';
import { signOut } from './signOut';

/** Signs the user out, and leads to the start. The app itself opens it when a server failure ends the session. */
export function LogoutScreen() {
  const navigate = useNavigate();
  const { key: arrival } = useLocation();

  // Signs out at each arrival: of several requests that fail together, a later one may lead here again.
  useOnChange([arrival], () => {
    signOut();
    // Replaces the address: in the browser's history it would sign out a user who goes back.
    void navigate('/', { replace: true });
  });

  return null;
}
