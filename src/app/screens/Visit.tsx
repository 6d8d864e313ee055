import { VisitScreen } from '../../agenda/visit/VisitScreen';
import { ActivityKinds } from '../../customers/activities/useActivityKinds';
import { activityKinds } from '../activityKinds';

/** One visit, with every kind of activity that the app has. */
export const Visit = () => (
  <ActivityKinds value={activityKinds}>
    <VisitScreen />
  </ActivityKinds>
);
