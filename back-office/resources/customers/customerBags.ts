/*
 * Defines customer lists that store bare customer numbers and turn them into short customer
 * entries when read. Saving goes the other way: `keep` reduces the posted customers to their
 * numbers. The names and addresses shown thus follow the customers.
 */
import { toList } from '../../lists';
import { type Fields, membersOf } from '../../records';
import { day } from '../../sample/days';
import { DEMO, RAYONS } from '../../sample/team';
import { answerList, narrowed } from '../recordRoutes';
import type { Resource } from '../resource';

/** The members of a customer that a customer list shows. */
const ENTRY_MEMBERS = [
  '@href',
  'cmr-uid',
  'name',
  'code',
  'phone',
  'address-1',
  'address-2',
  'address-3',
  'zip',
  'city',
  'state',
  'country-code',
  'cmrch-uid',
];

/** A customer list of the sample. It stores only the numbers of its customers. */
const bag = (name: string, note: string, age: number, customers: unknown[], usrUid = DEMO): Fields => ({
  'usr-uid': usrUid,
  name,
  note,
  private: true,
  type: 1,
  'creation-date': day(-age),
  'nb-customers': customers.length,
  customer: customers,
});

/**
 * Consecutive numbers: from 1010, a count of 12 ends at 1021.
 */
const numbers = (from: number, count: number) => Array.from({ length: count }, (_, index) => from + index);

export const customerBags: Resource = {
  name: 'customer-bag',
  key: ['dtb-id', 'cmrbg-uid'],
  // The `cmrbg-uid` falls from 1005 to 1001 as the lists get older, so a newer list has the higher
  // number.
  sample: () =>
    [
      bag('Tournée du mardi', 'Annecy et alentours', 3, numbers(1010, 12)),
      bag('À relancer', '', 12, [1001]),
      bag('Ouvertures 2027', 'Rien encore', 20, []),
      bag("Opération « Petits-déj' »", 'Magasins du plan national', 40, numbers(1100, 300)),
      bag('Boissons', '', 50, numbers(1200, 5), RAYONS),
    ].map((fields, index) => ({ 'dtb-id': 1, 'cmrbg-uid': 1005 - index, ...fields })),
  relations: {
    customer: {
      always: 'alone',
      // A number without a customer is left out of the entries, though `nb-customers` still counts
      // it.
      read: (list, records) =>
        (list.customer as unknown[]).flatMap((uid) => membersOf(records.find('customer', uid), ENTRY_MEMBERS) ?? []),
    },
  },
  // `before` is the list as it was, absent for a new one, and decides which date is set. Owner and
  // count are set after the posted members and override them.
  keep: ({ resource, ...sent }, { me }, before) => {
    const customers = toList(resource).map((customer) => Number(customer['cmr-uid']));
    return {
      ...sent,
      'usr-uid': Number(me),
      customer: customers,
      'nb-customers': customers.length,
      ...(before ? { 'modification-date': day(0) } : { 'creation-date': day(0) }),
    };
  },
  routes: [
    {
      method: 'GET',
      path: 'customer-bag',
      // Everybody sees his own lists.
      answer: (request) => answerList(customerBags, narrowed(request, ['usr-uid', 'Me'])),
    },
  ],
};
