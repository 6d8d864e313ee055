import { useEffect } from 'react';
import { useNavigate } from 'react-router';
import { signOut } from './signOut';

/** The address that ends a session, also for the app itself when the server wants no more of it. */
export function LogoutScreen() {
  const navigate = useNavigate();

  // biome-ignore lint/correctness/useExhaustiveDependencies: once
  useEffect(() => {
    signOut();
    void navigate('/');
  }, []);

  return null;
}
