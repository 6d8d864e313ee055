import { type Ref, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { useOnChange } from '../../core/page/useOnChange';
import { logError } from '../../core/server/envelope';
import { hostMessenger } from '../frame/hostMessenger';
import { savePlanogram } from '../services/savePlanogram';
import { briselActions, briselStore, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectLeaving, selectPlanogramState } from '../store/selectors';

export type QuitChoice = 'cancel' | 'ignore' | 'save';

/** Told whether the editor may be left. */
type QuitAnswer = (mayQuit: boolean) => void;

/** For whoever knows of another way out of the editor. */
export interface QuitCheck {
  mustAsk: () => boolean;
  checkQuit: (answer: QuitAnswer) => void;
}

/** Whoever leaves waits until what he began has ended, and is asked once about changes that are not saved. */
export function useQuitCheck(ref?: Ref<QuitCheck>) {
  const dispatch = useBriselDispatch();
  const state = useBriselSelector(selectPlanogramState);
  const isLeaving = useBriselSelector(selectLeaving);
  const [isImpatient, setImpatient] = useState(false);
  const waiting = useRef<QuitAnswer>(undefined);
  const isGivenUp = useRef(false);
  const setLeaving = (flag: boolean) => void dispatch(briselActions.setLeaving(flag));

  const checkQuit = (answer: QuitAnswer) => {
    if (state === 'free') return answer(true);
    waiting.current = answer;
    // An answer that doesn't come keeps nobody here: who presses again is asked.
    setImpatient(isLeaving);
    setLeaving(true);
  };
  useImperativeHandle(ref, () => ({ checkQuit, mustAsk: () => state !== 'free' && !isGivenUp.current }));

  useEffect(() => {
    hostMessenger.checkQuit = () => checkQuit((mayQuit) => hostMessenger.quitOk(mayQuit));
    return () => {
      hostMessenger.checkQuit = undefined;
    };
  });

  const settle = (mayQuit: boolean) => {
    const answer = waiting.current;
    waiting.current = undefined;
    setLeaving(false);
    answer?.(mayQuit);
  };
  // What was going on has ended: well, or with a failure that the user must hear of.
  useOnChange([isLeaving, state], () => {
    // As it is now: somebody may have asked since this was drawn.
    const now = briselStore.getState();
    const isSettled = !selectLeaving(now) || selectPlanogramState(now) === 'free';
    if (waiting.current && isSettled) settle(selectLeaving(now));
  });

  // Reloading or closing the page: there the browser asks.
  useEffect(() => {
    if (state === 'free') return;
    const hold = (event: BeforeUnloadEvent) => {
      if (!isGivenUp.current) event.preventDefault();
    };
    window.addEventListener('beforeunload', hold);
    return () => window.removeEventListener('beforeunload', hold);
  }, [state]);

  const choose = (choice: QuitChoice) => {
    setImpatient(false);
    isGivenUp.current = choice === 'ignore';
    if (choice !== 'save') settle(isGivenUp.current);
    else if (state === 'changed') dispatch(savePlanogram()).catch(logError);
  };

  return { isAsking: isLeaving && (state === 'changed' || isImpatient), checkQuit, choose };
}
