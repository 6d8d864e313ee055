import type { ActivityKind } from '../customers/sheet/activityKind';

/** Every kind of activity that customer sheets and visits show. A new feature adds its row here. */
export const activityKinds: readonly ActivityKind[] = [];
