import { createContext, useContext, useMemo } from 'react';
import { useAppSelector } from '../../core/store/appStore';
import type { ActivityKind, ActivityRow } from './activityKind';
import type { ActivityName } from './activityNames';

/** Every kind of activity that the app has; `app` knows the features and hands them down. */
export const ActivityKinds = createContext<Partial<Record<ActivityName, ActivityRow>>>({});

/** Of the named kinds those whose module is switched on, in that order, as they are on such a screen. */
export function useActivityKinds(
  names: readonly ActivityName[],
  { isOnVisit = false, isCompact = false } = {},
): readonly ActivityKind[] {
  const table = useContext(ActivityKinds);
  const config = useAppSelector((state) => state.user.config);
  return useMemo(
    () =>
      names.flatMap((name) => {
        const row = table[name];
        if (!row || row.isOn?.(config) === false) return [];
        return { name, ...row, ...(isOnVisit && row.onVisit), ...(isCompact && row.compact) };
      }),
    [names, table, config, isOnVisit, isCompact],
  );
}
