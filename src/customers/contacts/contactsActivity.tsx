import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { fetchCustomerContacts } from '../../core/customers/customerActivities';
import { appStore } from '../../core/store/appStore';
import { activityKind } from '../activities/activityKind';
import type { ContactRecord } from './contactRecord';

const cards = () => import('./ContactCards');

/** The people who work at a customer. */
export const contactsActivity = activityKind<ContactRecord>({
  name: 'contacts',
  kind: ResourceKind.Contact,
  texts: { title: 'contacts', caption: 'contact-caption', page: 'contact-list' },
  listName: 'contactList',
  read: ({ cmrUid }) => fetchCustomerContacts(cmrUid, 1000, 0, appStore.getState().user.config.contact.sort),
  readWhen: 'first-display',
  needsShelf: true,
  Cards: lazyComponent(async () => (await cards()).ContactCards),
  Page: lazyComponent(async () => (await cards()).ContactsPage),
  creation: {
    text: 'add-contact',
    isAllowed: ({ rights }) => rights.contact,
    Dialog: lazyComponent(async () => (await cards()).ContactCreation),
  },
});
