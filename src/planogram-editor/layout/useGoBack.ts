import { useNavigate } from 'react-router';

/** One step back; from a screen that was opened by its own address, to the start. */
export function useGoBack() {
  const navigate = useNavigate();
  // The router numbers its own history entries from 0.
  return () => void (window.history.state?.idx > 0 ? navigate(-1) : navigate('/', { replace: true }));
}
