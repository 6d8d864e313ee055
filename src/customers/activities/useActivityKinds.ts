import { createContext, useContext, useMemo } from 'react';
import { useAppSelector } from '../../core/store/appStore';
import type { ActivityKind } from './activityKind';

/** Every kind of activity that the app has; `app` knows the features and hands them down. */
export const ActivityKinds = createContext<readonly ActivityKind[]>([]);

/** The kinds whose module is switched on. */
export function useActivityKinds(): readonly ActivityKind[] {
  const kinds = useContext(ActivityKinds);
  const config = useAppSelector((state) => state.user.config);
  return useMemo(() => kinds.filter((kind) => kind.isOn?.(config) ?? true), [kinds, config]);
}
