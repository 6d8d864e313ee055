/** For each key the last task that was asked for, as long as one runs or waits. */
const lastTasks = new Map<string, Promise<unknown>>();

/**
 * Runs the tasks of one key one after the other, also after a failure and when their screen has gone. Records are
 * posted whole, so of two posts that overtake each other the older would win: name the record, as "order/1,7". A task
 * must not wait for another one of its own key.
 */
export function inTurn<T>(key: string, task: () => Promise<T>): Promise<T> {
  const result = (lastTasks.get(key) ?? Promise.resolve()).then(task);
  const leave = () => {
    if (lastTasks.get(key) === ended) lastTasks.delete(key);
  };
  const ended: Promise<void> = result.then(leave, leave);
  lastTasks.set(key, ended);
  return result;
}
