import { Suspense } from 'react';
import type { Activities } from './useActivities';

/** The dialog in which a record is being added, whichever button started it. A screen draws it once. */
export function ActivityCreationDialog({ activities }: { activities: Activities }) {
  const { creating: kind, propsOf, endCreation } = activities;
  if (!kind?.creation || !('Dialog' in kind.creation)) return null;
  return (
    <Suspense>
      <kind.creation.Dialog {...propsOf(kind)} close={endCreation} />
    </Suspense>
  );
}
