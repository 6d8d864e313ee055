import { useState } from 'react';
import { runWithOverlay } from '../../core/page/overlay';

/** The one record of a screen that reads it anew at each display: `load` is its `onFirstLoad`. */
export function useScreenRecord<T>(read: () => Promise<T>) {
  const [state, setState] = useState<{ record?: T; failure?: Error }>({});
  const load = () =>
    read().then(
      (record) => setState({ record }),
      (failure) => setState({ failure }),
    );
  return { ...state, load, retry: () => runWithOverlay(load), setRecord: (record: T) => setState({ record }) };
}
