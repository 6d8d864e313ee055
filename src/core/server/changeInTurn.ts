import { perSession, untilLogout } from '../session/untilLogout';
import { inTurn } from './inTurn';

/** Records with changes under way, each as the last finished change left it. */
const underWay = perSession(() => new Map<string, { newest: unknown; count: number }>());

/**
 * Changes a record that is posted whole. Each change waits for the one before, and `save` gets what that one left: from
 * the copy on the screen it would write the old state back.
 *
 * @param key as `inTurn` takes it
 * @param copy the record as its screen shows it, good as long as no other change is under way
 * @param tell gets what the server holds once the last change has ended, also after a failure. It is not called after a
 * logout: a user who comes back reads newer records.
 */
export async function changeInTurn<T>(
  key: string,
  copy: T,
  save: (newest: T) => Promise<T>,
  tell: (held: T) => void,
): Promise<T> {
  const loggedOut = untilLogout();
  const records = underWay();
  const changes = records.get(key) ?? { newest: copy, count: 0 };
  records.set(key, changes);
  changes.count += 1;
  try {
    return await inTurn(key, async () => {
      const saved = await save(changes.newest as T);
      changes.newest = saved;
      return saved;
    });
  } finally {
    changes.count -= 1;
    if (changes.count === 0) {
      records.delete(key);
      if (!loggedOut.aborted) tell(changes.newest as T);
    }
  }
}
