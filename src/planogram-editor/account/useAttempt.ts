import { useEffect, useRef } from 'react';
import { logError } from '../../core/server/envelope';

/**
 * One try to get in at a time, which ends with its screen: who leaves first gives it up at once, and nothing that comes
 * later counts.
 * @param giveUp signs out of whatever the try has reached. It also forgets a refused password: sent again by itself, that
 * could lock the user out.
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
