import { createContext, useContext, useEffect, useRef, useState } from 'react';
import { notify } from '../../../core/page/notify';
import { useIsShown } from '../../../core/page/useIsShown';
import { failureText } from '../../../core/server/failureKinds';
import { translator } from '../../../core/translator';
import { useGoBack } from '../../../shell/screen/useGoBack';
import type { OpenCheck } from './OpenCheck';

export const LeaveContext = createContext(() => {});

/** Goes back without a post; not once the user has left, or a failed request has led to the service page or sign-in. */
export const useLeaveCheck = () => useContext(LeaveContext);

/** The last post of a user who leaves whatever becomes of it. Never rejects. */
export async function saveOnLeaving(check: OpenCheck): Promise<void> {
  try {
    await check.post();
  } catch (failure) {
    if (check.endIfGone(failure)) return;
    notify('error', check.state.isUnsaved ? translator.t('collection-entries-wait') : failureText(failure));
  }
}

/** Where a failed request leads. What is unsaved waits in its draft, since a post would fail there too. */
const failureWays = ['/service-unavailable', '/logout'];

/** Gives the way out for the screen's own buttons, which post first. By any other, what is unsaved follows the user. */
export function useLeaving(check: OpenCheck): () => void {
  const goBack = useGoBack();
  const isShown = useIsShown();
  const hasLeft = useRef(false);
  const [path] = useState(window.location.pathname);

  useEffect(
    () => () => {
      if (hasLeft.current || failureWays.includes(window.location.pathname)) return;
      // After the rows have gone too: each hands over a number that was being typed.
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
