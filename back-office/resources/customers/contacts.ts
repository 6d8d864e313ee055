/*
 * Defines contacts, whose `cmr-shelf` links tie them to customers and shelves. The lookups read
 * those links, and `keep` rebuilds them from what is posted.
 */
import { toList } from '../../lists';
import { contactLink, sampleContacts } from '../../sample/customers/contacts';
import type { Resource } from '../resource';

export const contacts: Resource = {
  name: 'contact',
  key: ['dtb-id', 'cmrshct-uid'],
  sample: (records) => sampleContacts(records.all('customer')),
  lookups: {
    'full-name': (contact) => `${contact['first-name']} ${contact['last-name']}`,
    'slf-uid': (contact) => toList(contact['cmr-shelf']).map((link) => link['slf-uid']),
    'cmr-uid': (contact) => toList(contact['cmr-shelf']).map((link) => link['cmr-uid']),
  },
  relations: { 'cmr-shelf': { member: true } },
  // Posting no `cmr-shelf` leaves it out of the result, whereas an empty list gives a contact
  // without links.
  keep: ({ resource: _related, 'cmr-shelf': links, ...sent }, { records }) => ({
    ...sent,
    ...(links !== undefined && {
      'cmr-shelf': toList(links).flatMap((link) => {
        // The link is made from the stored customer, and one to an unknown customer is dropped.
        const customer = records.find('customer', link['cmr-uid']);
        return customer ? [contactLink(customer, link['slf-uid'])] : [];
      }),
    }),
  }),
};
