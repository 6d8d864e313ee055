import { createContext, useContext, useMemo } from 'react';
import { useAppSelector } from '../../core/store/appStore';
import type { ActivityKind, ActivityName } from './activityKind';

/** Every kind of activity that the app has; `app` knows the features and hands them down. */
export const ActivityKinds = createContext<readonly ActivityKind[]>([]);

/** Of the named kinds those whose module is switched on, in that order, as they are on such a screen. */
export function useActivityKinds(
  names: readonly ActivityName[],
  { isOnVisit = false, isCompact = false } = {},
): readonly ActivityKind[] {
  const table = useContext(ActivityKinds);
  const config = useAppSelector((state) => state.user.config);
  return useMemo(
    () =>
      names
        .flatMap((name) => table.filter((kind) => kind.name === name && (kind.isOn?.(config) ?? true)))
        .map((kind) => ({ ...kind, ...(isOnVisit && kind.onVisit), ...(isCompact && kind.compact) })),
    [names, table, config, isOnVisit, isCompact],
  );
}
