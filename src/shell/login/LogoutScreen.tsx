import { useNavigate } from 'react-router';
import { useOnChange } from '../../core/page/useOnChange';
import { signOut } from './signOut';

/** The address that ends a session, also for the app itself when the server wants no more of it. */
export function LogoutScreen() {
  const navigate = useNavigate();

  useOnChange([], () => {
    signOut();
    // Left in the browser's history, it would catch whoever goes back.
    void navigate('/', { replace: true });
  });

  return null;
}
