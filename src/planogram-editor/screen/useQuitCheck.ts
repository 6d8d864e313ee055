import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { logError } from '../../core/server/envelope';
import { hostMessenger } from '../frame/hostMessenger';
import { savePlanogram } from '../services/savePlanogram';
import { useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectModeEdit, selectPlanogramSaved } from '../store/selectors';

export type QuitChoice = 'cancel' | 'ignore' | 'save';

/** Told whether the editor may be left. */
type QuitAnswer = (mayQuit: boolean) => void;

/** For whoever knows of another way out of the editor. */
export interface QuitCheck {
  wouldLoseChanges: () => boolean;
  checkQuit: (answer: QuitAnswer) => void;
}

/** Nobody leaves unsaved changes behind without having been asked, once. */
export function useQuitCheck(ref?: Ref<QuitCheck>) {
  const dispatch = useBriselDispatch();
  const hasChanges = useBriselSelector((state) => selectModeEdit(state) && !selectPlanogramSaved(state));
  const [waiting, setWaiting] = useState<QuitAnswer>();
  const isGivenUp = useRef(false);
  const checkQuit = (answer: QuitAnswer) => (hasChanges ? setWaiting(() => answer) : answer(true));
  useImperativeHandle(ref, () => ({ checkQuit, wouldLoseChanges: () => hasChanges && !isGivenUp.current }));

  useEffect(() => {
    hostMessenger.checkQuit = () => checkQuit((mayQuit) => hostMessenger.quitOk(mayQuit));
    return () => {
      hostMessenger.checkQuit = undefined;
    };
  });

  // A save that was on its way when the question came has answered it.
  useEffect(() => {
    if (!waiting || hasChanges) return;
    setWaiting(undefined);
    waiting(true);
  }, [waiting, hasChanges]);

  // Reloading or closing the page: there the browser asks.
  useEffect(() => {
    if (!hasChanges) return;
    const hold = (event: BeforeUnloadEvent) => {
      if (!isGivenUp.current) event.preventDefault();
    };
    window.addEventListener('beforeunload', hold);
    return () => window.removeEventListener('beforeunload', hold);
  }, [hasChanges]);

  const choose = async (choice: QuitChoice) => {
    setWaiting(undefined);
    isGivenUp.current = choice === 'ignore';
    if (choice !== 'save') return waiting?.(choice === 'ignore');
    try {
      await dispatch(savePlanogram());
      waiting?.(true);
    } catch (error) {
      logError(error);
      waiting?.(false);
    }
  };

  return { isAsking: waiting !== undefined, checkQuit, choose };
}
