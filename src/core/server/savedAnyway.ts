import { logError } from './envelope';
import { isRefusal, isUnanswered } from './failureKinds';

/**
 * Waits for a change that the server takes only once, such as the closing of a record. When its answer is lost, or a
 * second try is refused, the record is read: one that holds the change counts as saved.
 */
export async function savedAnyway<Answer, T>(
  saving: Promise<Answer>,
  readAgain: () => Promise<T>,
  holdsChange: (held: T) => boolean,
): Promise<Answer | T> {
  try {
    return await saving;
  } catch (failure) {
    const held = isUnanswered(failure) || isRefusal(failure) ? await readAgain().catch(logError) : undefined;
    if (!held || !holdsChange(held)) throw failure;
    return held;
  }
}
