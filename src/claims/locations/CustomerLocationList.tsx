import type { ActivityCardsProps } from '../../customers/activities/activityKind';
import { CustomerLocationCard } from './CustomerLocationCard';
import type { LocationRecord } from './locationRequests';

/** The cards of a store's locations, listed among its other activities. */
export const CustomerLocationList = ({ records }: ActivityCardsProps<LocationRecord>) =>
  records.map((location) => <CustomerLocationCard key={location.code} location={location} />);
