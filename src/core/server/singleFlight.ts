import { perSession } from '../session/untilLogout';

/** Makes a function that runs a task, or joins the one still running. After a failure or a logout it starts anew. */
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
