import { perSession } from '../session/untilLogout';

/** Makes callers share a task while it runs. The next call, also after a failure or a logout, starts a new one. */
export function singleFlight<T>() {
  const shared = perSession((): { pending?: Promise<T> } => ({}));
  return (task: () => Promise<T>): Promise<T> => {
    const flight = shared();
    flight.pending ??= task().finally(() => {
      flight.pending = undefined;
    });
    return flight.pending;
  };
}
