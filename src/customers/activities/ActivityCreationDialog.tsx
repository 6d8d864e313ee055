import { Suspense } from 'react';
import type { Activities } from './useActivities';

/** The dialog in which the user adds a record, whichever button opened it. A screen renders it once. */
export function ActivityCreationDialog({ activities }: { activities: Activities }) {
  const { creating: kind, propsOf, endCreation } = activities;
  if (!kind?.creation || !('Dialog' in kind.creation)) return null;
  return (
    <Suspense>
      <kind.creation.Dialog {...propsOf(kind)} close={endCreation} />
    </Suspense>
  );
}
