let session = new AbortController();

/** A signal that fires at the next logout, or sign-in by hand: answers to earlier requests must not count after it. */
export const untilLogout = (): AbortSignal => session.signal;

export function endSession(): void {
  session.abort();
  session = new AbortController();
}

/** Keeps a value for one session, such as a list of running requests. `make` is called at the first use in each. */
export function perSession<T>(make: () => T): () => T {
  let madeIn: AbortSignal | undefined;
  let kept: T;
  return () => {
    if (madeIn !== session.signal) {
      madeIn = session.signal;
      kept = make();
    }
    return kept;
  };
}
