import { ActivityKinds } from '../../customers/activities/useActivityKinds';
import { CompactCustomerSheetScreen } from '../../customers/compact-sheet/CompactCustomerSheetScreen';
import { activityKinds } from '../activityKinds';

/** One customer's sheet in a single column, with every kind of activity that the app has. */
export const CompactCustomerSheet = () => (
  <ActivityKinds value={activityKinds}>
    <CompactCustomerSheetScreen />
  </ActivityKinds>
);
