let session = new AbortController();

/** Fires at the next logout, or sign-in by hand: what was asked for before it must not come back after it. */
export const untilLogout = (): AbortSignal => session.signal;

export function endSession(): void {
  session.abort();
  session = new AbortController();
}

/** What only one session may see, such as a list of what is under way: made anew at the first use in each. */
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
