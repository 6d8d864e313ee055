import { perSession, untilLogout } from '../session/untilLogout';

/** The last task in the queue of each key, while there is one. */
const lastTasks = perSession(() => new Map<string, Promise<unknown>>());

/**
 * Runs the tasks of one key one after the other, also after a failure and when their screen has gone. Records are
 * posted whole, so of two posts that overtake each other the older would win: name the record, as "order/1,7". A task
 * must not wait for another one of its own key. One that still waits at a logout never runs.
 */
export function inTurn<T>(key: string, task: () => Promise<T>): Promise<T> {
  const tasks = lastTasks();
  const loggedOut = untilLogout();
  const former = tasks.get(key) ?? Promise.resolve();
  const result = former.then(() => (loggedOut.aborted ? new Promise<never>(() => {}) : task()));
  const leave = () => {
    if (tasks.get(key) === ended) tasks.delete(key);
  };
  const ended: Promise<void> = result.then(leave, leave);
  tasks.set(key, ended);
  return result;
}
