import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import { CustomerLocationCard } from './CustomerLocationCard';
import type { LocationRecord } from './locationRequests';

/** The locations among a store's other activities. */
export const CustomerLocationList = ({ records }: ActivityCardsProps<LocationRecord>) =>
  records.map((location) => <CustomerLocationCard key={location.code} location={location} />);
