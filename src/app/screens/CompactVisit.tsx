import { CompactVisitScreen } from '../../agenda/visit/CompactVisitScreen';
import { ActivityKinds } from '../../customers/activities/useActivityKinds';
import { activityKinds } from '../activityKinds';

/** One visit in a single column, with every kind of activity that the app has. */
export const CompactVisit = () => (
  <ActivityKinds value={activityKinds}>
    <CompactVisitScreen />
  </ActivityKinds>
);
