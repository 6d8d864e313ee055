import { AxiosError, isAxiosError } from 'axios';
import { failureStatus } from './failureKinds';

const PAUSE_MS = 500;

/** Whether a request only got lost: it had no answer or a server's error, and may succeed the next time. */
export const isLost = (failure: unknown) => isAxiosError(failure) && (failureStatus(failure) ?? 500) >= 500;

/** Repeats a read that got lost, at most twice. Not after a timeout: a whole minute of silence is enough. */
export async function untilAnswered<T>(ask: () => Promise<T>, triesLeft = 2): Promise<T> {
  try {
    return await ask();
  } catch (failure) {
    const isSilence = isAxiosError(failure) && failure.code === AxiosError.ETIMEDOUT;
    if (triesLeft === 0 || isSilence || !isLost(failure)) throw failure;
  }
  await new Promise((rested) => setTimeout(rested, PAUSE_MS));
  return untilAnswered(ask, triesLeft - 1);
}
