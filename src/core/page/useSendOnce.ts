import { useEffect, useEffectEvent } from 'react';
import { draftNamed } from '../store/drafts';
import { runWithOverlay } from './overlay';

/**
 * Sends a draft under the overlay. Who leaves meanwhile, comes back and opens the form again finds it waiting for the
 * same answer: sent a second time, it would make a twin of the record. Each of the two forms then ends by `onSent`.
 */
export function useSendOnce<T>(draftName: string, onSent: (answer: T) => void, seeThrough = false) {
  const sending = draftNamed<{ answer: Promise<T> }>(`${draftName}/sending`);
  const wait = (answer: Promise<T>) => runWithOverlay(async () => onSent(await answer), seeThrough);

  const waitAgain = useEffectEvent(() => {
    const earlier = sending.read();
    if (earlier) void wait(earlier.answer);
  });
  useEffect(() => waitAgain(), []);

  return async (send: () => Promise<T>) => {
    if (sending.read()) return;
    const answer = send().finally(sending.forget);
    sending.write({ answer });
    await wait(answer);
  };
}
