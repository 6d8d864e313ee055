import { perSession } from '../session/untilLogout';

/** Callers that come while a task runs share it; the next one starts anew, also after a failure or a logout. */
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
