import { useEffect, useRef } from 'react';
import { logError } from '../../core/server/envelope';

/**
 * Returns a function that runs one attempt to sign in. When the user leaves the screen first, the attempt is given up,
 * and its promise never settles.
 * @param giveUp signs out again when an attempt has failed or was left. It must also forget a refused password, which
 * could lock the user out if it were sent again.
 */
export function useAttempt(giveUp: () => Promise<void>) {
  const callOff = useRef<() => void>(undefined);
  useEffect(() => () => callOff.current?.(), []);

  return async <T>(task: () => Promise<T>): Promise<T> => {
    const end = () => {
      callOff.current = undefined;
      giveUp().catch(logError);
    };
    callOff.current = end;
    const [result] = await Promise.allSettled([task()]);
    if (callOff.current !== end) return new Promise(() => {});
    if (result.status === 'rejected') {
      end();
      throw result.reason;
    }
    callOff.current = undefined;
    return result.value;
  };
}
