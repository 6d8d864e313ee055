/*
 * Staffs the shops with contacts, each linked to the shop and shelf where he works.
 * `sampleContacts` walks through the shops and numbers the people as they are added, while
 * `contact` draws the details. One generator serves them all in turn, so an additional draw
 * changes the people that follow.
 */
import type { Fields, ServerRecord } from '../../records';
import { day } from '../days';
import { type Person, plainLetters, sampleMobile } from '../people';
import { type Random, randomFrom } from '../random';
import { SHELVES } from '../shelves';
import { peopleWithoutTwins } from './rareNames';
import { CUSTOMER_WITH_CHANNELS, CUSTOMER_WITH_MANY_CONTACTS } from './remarkableCustomers';
import { firstShelfOf } from './shelfLinks';

export const JOBS = ['Gérant', 'Chef de rayon', 'Adjoint', 'Employé de rayon', 'Accueil', ''];

/**
 * The number of a contact, not of a customer. His first name is left empty, though his mail
 * address, if he has one, is still built from the drawn name.
 */
const WITHOUT_FIRST_NAME = 1014;

/** The contact's link to a customer, who employs him, on one shelf. */
export const contactLink = (customer: ServerRecord, shelf: unknown): Fields => ({
  '@rel': 'cmr-shelf',
  'slf-uid': Number(shelf),
  'cmr-uid': customer['cmr-uid'],
  'cmr-code': customer.code,
  'cmr-name': customer.name,
});

function contact(uid: number, links: Fields[], { isWoman, firstName, lastName }: Person, random: Random): Fields {
  const hasMail = random.percent(80);
  // Rights and deletion follow from the number, so they stay put when the draws change. 1007 can
  // be neither modified nor deleted, 1027 can be modified but not deleted, and 1025 is deleted. As
  // 40 is a multiple of 20, whoever cannot be modified cannot be deleted either.
  return {
    'dtb-id': 1,
    'cmrshct-uid': uid,
    civility: isWoman ? 1 : 0,
    'last-name': lastName,
    'first-name': uid === WITHOUT_FIRST_NAME ? '' : firstName,
    'cmrshctpo-uid': random.between(1, 4),
    job: random.pick(JOBS),
    'info-n1': null,
    phone: random.percent(85) ? sampleMobile(random) : '0',
    email: hasMail ? `${plainLetters(firstName)}.${plainLetters(lastName)}@magasin.example` : '',
    'birth-date': random.percent(50) ? day(-random.between(8_000, 22_000)) : null,
    deleted: uid % 25 === 0,
    '@can-modify': uid % 40 !== 7,
    '@can-delete': uid % 20 !== 7,
    'cmr-shelf': links,
  };
}

/** Up to three people in each shop, two hundred in one, and one who works in two shops. */
export function sampleContacts(customers: readonly ServerRecord[]): Fields[] {
  const random = randomFrom(41);
  const nextPerson = peopleWithoutTwins();
  const contacts: Fields[] = [];
  // The number is taken before the push: the first contact is 1001, and there are no gaps.
  const add = (...links: Fields[]) => contacts.push(contact(1001 + contacts.length, links, nextPerson(random), random));

  const shops = customers.filter((customer) => customer['is-customer'] === 1);
  // The cast takes for granted that the customer is in the list; if it were not, `contactLink`
  // would throw on reading its fields.
  const shop = (uid: number) => shops.find((customer) => customer['cmr-uid'] === uid) as ServerRecord;
  // Comes first, so that the person with two shops is always contact 1001.
  add(
    contactLink(shop(CUSTOMER_WITH_CHANNELS), SHELVES.grocery),
    contactLink(shop(CUSTOMER_WITH_MANY_CONTACTS), SHELVES.grocery),
  );
  for (const customer of shops) {
    // 199, because the contact added above already works there: that makes two hundred.
    const count = customer['cmr-uid'] === CUSTOMER_WITH_MANY_CONTACTS ? 199 : random.between(0, 3);
    const shelf = firstShelfOf(customer);
    for (let index = 0; index < count; index++) add(contactLink(customer, shelf));
  }
  return contacts;
}
