import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { asList } from '../../core/lists/recordLists';
import { activityKind } from '../../customers/activities/activityKind';
import { fetchLocations, type LocationRecord } from './locationRequests';

/** A store's locations, as its sheet and its visits list them. Only the compact screens do. */
export const locationsActivity = activityKind<LocationRecord>({
  kind: ResourceKind.Location,
  texts: { title: 'locations' },
  isOn: (config) => config.location.showModule,
  listName: 'locationList',
  read: async ({ customer, slfUid }) => {
    // Only for a store with a code: an empty one would find every customer that is no location of any store.
    return asList(customer?.code && slfUid !== undefined ? await fetchLocations(slfUid, customer.code) : []);
  },
  readWhen: 'first-display',
  needsCustomer: true,
  needsShelf: true,
  displayCount: Number.POSITIVE_INFINITY,
  Cards: lazyComponent(async () => (await import('./CustomerLocationList')).CustomerLocationList),
});
