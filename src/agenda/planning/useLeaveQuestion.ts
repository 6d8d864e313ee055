import { useEffect, useRef, useState } from 'react';
import { useLocation, useNavigate } from 'react-router';
import { overlaySource } from '../../core/page/overlay';
import { useIsShown } from '../../core/page/useIsShown';
import { useAppDispatch } from '../../core/store/appStore';
import { deleteBreadcrumbs } from '../../core/store/historySlice';
import { browserStep } from '../../shell/screen/screenEntries';

/**
 * Asks before the planning is left. A page cannot refuse the device's back key, so the screen adds a second entry to
 * the browser's history: the key only removes that entry, and it is added again.
 */
export function useLeaveQuestion() {
  const { pathname, key, state } = useLocation();
  const navigate = useNavigate();
  const dispatch = useAppDispatch();
  const [reason, ask] = useState<'back' | 'cancel'>();
  const isOnExtraStep = state?.isExtraStep === true;
  const seen = useRef<string>(undefined);
  const isShown = useIsShown();
  const isOver = useRef(false);

  useEffect(() => {
    const before = seen.current;
    seen.current = key;
    if (isOnExtraStep || before === key) return;
    if (isOver.current) return void navigate('/agenda', { replace: true });
    if (before !== undefined) {
      // Removes the overlay of visits that are being created, which would cover the question.
      overlaySource.leaveScreen();
      ask('back');
    }
    void navigate(pathname, { state: { isExtraStep: true } });
  }, [key, isOnExtraStep, pathname, navigate]);

  /** Replaces both history entries with the agenda: the back key must not lead into a planning that is over. */
  const openAgenda = () => {
    if (!isShown()) return;
    isOver.current = true;
    void navigate(-1);
  };
  const goBack = () => {
    dispatch(deleteBreadcrumbs());
    // When the screen was opened by its own address, the history only has pages from before Corvia behind it.
    void ((browserStep() ?? 0) >= 2 ? navigate(-2) : navigate('/', { replace: true }));
  };

  return {
    isAsking: reason !== undefined,
    ask,
    stay: () => ask(undefined),
    leave: () => {
      ask(undefined);
      if (reason === 'back') goBack();
      else openAgenda();
    },
    openAgenda,
  };
}
