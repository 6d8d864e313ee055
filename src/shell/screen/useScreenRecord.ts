import { useRef, useState } from 'react';
import { runWithOverlay } from '../../core/page/overlay';
import { asError } from '../../core/values/asError';

export type ScreenRecord<T> = ReturnType<typeof useScreenRecord<T>>;

/**
 * A record or list that a screen reads when it says so: `load` is its `onFirstLoad`, and gives the failure, if any.
 * Only the latest read counts, and one that fails keeps what was shown.
 */
export function useScreenRecord<T>(read: () => Promise<T>) {
  const [state, setState] = useState<{ record?: T; failure?: Error }>({});
  const latest = useRef<symbol>(undefined);

  async function load(): Promise<Error | undefined> {
    const request = Symbol();
    latest.current = request;
    setState((old) => (old.failure ? { record: old.record } : old));
    try {
      const record = await read();
      if (latest.current === request) setState({ record });
      return undefined;
    } catch (error) {
      if (latest.current !== request) return undefined;
      const failure = asError(error);
      setState(({ record }) => ({ record, failure }));
      return failure;
    }
  }

  function setRecord(record: T | undefined) {
    latest.current = undefined;
    setState({ record });
  }

  return {
    ...state,
    load,
    retry: () => runWithOverlay(load),
    setRecord,
    /** Takes what a history entry saved; what it lacks, or a list that may be behind, is read. */
    restore: async (saved: T | undefined) => {
      if (saved) setRecord(saved);
      return !saved || (saved as { forceReload?: boolean }).forceReload ? load() : undefined;
    },
    /** Does nothing before it has been read: the read will bring the change. */
    changeRecord: (change: (old: T) => T) =>
      setState((old) => (old.record ? { ...old, record: change(old.record) } : old)),
  };
}
