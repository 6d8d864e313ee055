import { useEffect, useRef } from 'react';
import { useLocation, useNavigate } from 'react-router';
import { useAppDispatch } from '../../core/store/appStore';
import { deleteBreadcrumbs } from '../../core/store/historySlice';
import { lastEntry } from '../../shell/screen/screenEntries';
import { useGoBack } from '../../shell/screen/useGoBack';

/**
 * Leaves a screen that has done its work: for a path that takes its place, or else for the screen before. An answer
 * that comes after the user has left by himself leads nowhere.
 */
export function useMoveOn(): (path?: string) => void {
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const goBack = useGoBack();
  const dispatch = useAppDispatch();
  const isShown = useRef(false);
  useEffect(() => {
    isShown.current = true;
    return () => {
      isShown.current = false;
    };
  }, []);

  return (path) => {
    if (!isShown.current) return;
    if (!path) return goBack();
    if (lastEntry()?.path === pathname) dispatch(deleteBreadcrumbs());
    void navigate(path, { replace: true });
  };
}
