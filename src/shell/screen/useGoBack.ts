import { useLocation, useNavigate } from 'react-router';
import { useAppDispatch } from '../../core/store/appStore';
import { deleteBreadcrumbs } from '../../core/store/historySlice';
import { browserStep, lastEntry } from './screenEntries';

/** Gives the function that leaves the screen for the one before it, which shows as it was left. */
export function useGoBack(): () => void {
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const dispatch = useAppDispatch();

  return () => {
    // A screen without an entry of its own must not remove that of the screen below.
    if (lastEntry()?.path === pathname) dispatch(deleteBreadcrumbs());
    // A screen that was opened by its address has nothing of Corvia behind it: it leads home.
    void (browserStep() ? navigate(-1) : navigate('/', { replace: true }));
  };
}
