import { ActivityKinds } from '../../customers/activities/useActivityKinds';
import { CustomerSheetScreen } from '../../customers/sheet/CustomerSheetScreen';
import { activityKinds } from '../activityKinds';

/** One customer's sheet, with every kind of activity that the app has. */
export const CustomerSheet = () => (
  <ActivityKinds value={activityKinds}>
    <CustomerSheetScreen />
  </ActivityKinds>
);
