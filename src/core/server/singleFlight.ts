/** Callers that come while a task runs share it; the next one starts anew, also after a failure. */
export function singleFlight<T>() {
  let pending: Promise<T> | undefined;
  return (task: () => Promise<T>): Promise<T> => {
    pending ??= task().finally(() => {
      pending = undefined;
    });
    return pending;
  };
}
