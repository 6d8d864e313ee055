import { useRef } from 'react';
import { useLocation, useNavigate } from 'react-router';
import { useIsShown } from '../../core/page/useIsShown';
import { useAppDispatch } from '../../core/store/appStore';
import { deleteBreadcrumbs } from '../../core/store/historySlice';
import { lastEntry } from './screenEntries';
import { useGoBack } from './useGoBack';

/**
 * Gives the function that leaves a screen once its work is done: for a path that takes its place, or without one for
 * the screen before. It does nothing when the user has left by himself, nor at a second tap.
 */
export function useMoveOn(): (path?: string) => void {
  const { pathname } = useLocation();
  const navigate = useNavigate();
  const goBack = useGoBack();
  const dispatch = useAppDispatch();
  const isShown = useIsShown();
  const hasLeft = useRef(false);

  return (path) => {
    if (!isShown() || hasLeft.current) return;
    hasLeft.current = true;
    if (!path) return goBack();
    if (lastEntry()?.path === pathname) dispatch(deleteBreadcrumbs());
    void navigate(path, { replace: true });
  };
}
