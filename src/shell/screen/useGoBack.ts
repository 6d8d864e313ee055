import { useLocation, useNavigate } from 'react-router';
import { useAppDispatch } from '../../core/store/appStore';
import { deleteBreadcrumbs } from '../../core/store/historySlice';
import { browserStep, lastEntry } from './screenEntries';

/** Leaves the screen for the one before it, which shows as it was left. */
export function useGoBack(): () => void {
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const dispatch = useAppDispatch();

  return () => {
    // A screen without an entry of its own must not take that of the screen below.
    if (lastEntry()?.path === pathname) dispatch(deleteBreadcrumbs());
    // Opened by its own address, a screen has only what was there before Corvia behind it.
    void (browserStep() ? navigate(-1) : navigate('/', { replace: true }));
  };
}
