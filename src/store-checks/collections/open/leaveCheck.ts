import { createContext, useContext, useEffect, useRef, useState } from 'react';
import { notify } from '../../../core/page/notify';
import { useIsShown } from '../../../core/page/useIsShown';
import { failureText } from '../../../core/server/failureKinds';
import { translator } from '../../../core/translator';
import { useGoBack } from '../../../shell/screen/useGoBack';
import type { OpenCheck } from './OpenCheck';

export const LeaveContext = createContext(() => {});

/**
 * The function that leaves the check without a post. Does nothing once the user has left, or a failed request has led
 * to the service page or sign-in.
 */
export const useLeaveCheck = () => useContext(LeaveContext);

/** Posts the check for a user who leaves in any case. Shows a failure, and never rejects. */
export async function saveOnLeaving(check: OpenCheck): Promise<void> {
  try {
    await check.post();
  } catch (failure) {
    if (check.endIfGone(failure)) return;
    notify('error', check.state.isUnsaved ? translator.t('collection-entries-wait') : failureText(failure));
  }
}

/**
 * The addresses that a failed request leads to. Unsaved changes wait in their draft then, since a post would fail too.
 */
const failureWays = ['/service-unavailable', '/logout'];

/**
 * Gives the function that leaves the check, for the screen's own buttons, which post first. When the user leaves by any
 * other way, posts what is unsaved.
 */
export function useLeaving(check: OpenCheck): () => void {
  const goBack = useGoBack();
  const isShown = useIsShown();
  const hasLeft = useRef(false);
  const [path] = useState(window.location.pathname);

  useEffect(
    () => () => {
      if (hasLeft.current || failureWays.includes(window.location.pathname)) return;
      // Runs after React has removed the rows too: each then reports a number that was still being typed.
      queueMicrotask(() => check.state.isUnsaved && void saveOnLeaving(check));
    },
    [check],
  );

  return () => {
    if (hasLeft.current || !isShown() || window.location.pathname !== path) return;
    hasLeft.current = true;
    goBack();
  };
}
