import { logError } from './envelope';
import { isUnanswered, mayHaveBeenSaved } from './failureKinds';

/** The creations that stayed without an answer, and whose record has not been seen since. */
const inDoubt = new Set<string>();

interface Creation<T> {
  /** All that is sent, as plain values: a try with the same ones is the same creation. */
  sent: object;
  create: () => Promise<T>;
  /** Asks the server for its record. Must never give one that only resembles it: the user's would count as saved. */
  find: () => Promise<T | undefined>;
}

/**
 * A creation whose record can be recognised. When no answer comes it is looked for, at once and again before the user's
 * next try, which so makes no twin. Nothing is sent again by itself.
 */
export async function createOnce<T>({ sent, create, find }: Creation<T>): Promise<T> {
  const key = JSON.stringify(sent);
  const earlier = inDoubt.has(key) ? await find().catch(unlessUnanswered) : undefined;
  const record =
    earlier ??
    (await create().catch(async (failure) => {
      if (!mayHaveBeenSaved(failure)) throw failure;
      inDoubt.add(key);
      const found = await find().catch(logError);
      if (!found) throw failure;
      return found;
    }));
  inDoubt.delete(key);
  return record;
}

/** A search that the server refuses must not keep the user from saving for good. */
function unlessUnanswered(failure: unknown): undefined {
  if (isUnanswered(failure)) throw failure;
  logError(failure);
}

/** Whether a record that was read has these members. The server gives numbers for texts, and nothing for an empty one. */
export const hasMembers = (record: object, members: object) =>
  Object.entries(members).every(([name, value]) => String(Reflect.get(record, name) ?? '') === String(value ?? ''));
