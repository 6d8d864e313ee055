import { useNavigate } from 'react-router';

/** Returns a function that goes one step back, or to the start from a screen that was opened by its own address. */
export function useGoBack() {
  const navigate = useNavigate();
  // The router numbers its own history entries from 0.
  return () => void (window.history.state?.idx > 0 ? navigate(-1) : navigate('/', { replace: true }));
}
