import { createContext, useContext, useMemo } from 'react';
import { useAppSelector } from '../../core/store/appStore';
import type { ActivityKind, ActivityRow } from './activityKind';
import type { ActivityName } from './activityNames';

/** All kinds of activity. Provided by `app`, because only it may import all features. */
export const ActivityKinds = createContext<Partial<Record<ActivityName, ActivityRow>>>({});

/**
 * The named kinds that the configuration switches on, in this order, with the differences for a visit or compact
 * screen.
 */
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
