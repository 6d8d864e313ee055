/*
 * Builds the sample users and serves them to the API, with helpers that give other records a
 * user's name. The users are generated in one pass, and a user's place in the list decides his
 * number, position and division. Without a `keep`, the general record routes only list and read,
 * so the password route is the one address here that changes something, and it hands that change
 * to the sessions.
 */
import { jsonAnswer, Refusal } from '../answers';
import { type Fields, membersOf, type Records } from '../records';
import { peopleWithoutTwins } from '../sample/customers/rareNames';
import { plainLetters } from '../sample/people';
import { randomFrom } from '../sample/random';
import { SHELVES } from '../sample/shelves';
import { COLLEAGUES, DEMO } from '../sample/team';
import type { Resource } from './resource';

const shelves = {
  grocery: { 'slf-uid': SHELVES.grocery, name: 'Épicerie', 'working-shelf': '1' },
  drinks: { 'slf-uid': SHELVES.drinks, name: 'Boissons', 'working-shelf': '1' },
  fresh: { 'slf-uid': SHELVES.fresh, name: 'Frais' },
};

const seller = { uid: 1, name: 'Chef de secteur', delete: '0' };
const manager = { uid: 2, name: 'Directeur régional', delete: '0' };

/** Every second user is of another division, which older positions name by another member. */
const divisionOf = (index: number) => (index % 2 === 0 ? { 'usrbd-uid': 1 } : { 'usrdb-uid': 2 });

function sampleUsers(): Fields[] {
  const random = randomFrom(7);
  const signIns = [
    { login: 'demo', 'first-name': 'Camille', 'last-name': 'Delorme', shelf: [shelves.grocery] },
    {
      login: 'rayons',
      'first-name': 'Jérôme',
      'last-name': 'Chabert',
      shelf: [shelves.grocery, shelves.drinks, shelves.fresh],
    },
    { login: 'sansrayon', 'first-name': 'Inès', 'last-name': 'Garnier', shelf: [] },
    { login: 'bloque', 'first-name': 'Loïc', 'last-name': 'Moulin', shelf: [shelves.grocery], locked: true },
  ];
  const nextPerson = peopleWithoutTwins();
  const team = Array.from({ length: 14 }, (_, index) => {
    const { firstName, lastName } = nextPerson(random);
    // The index keeps logins apart when two people share initial and last name; it counts from 0
    // within the team and is not the `usr-uid`.
    return {
      login: `${plainLetters(firstName).charAt(0)}${plainLetters(lastName)}${index}`,
      'first-name': firstName,
      'last-name': lastName,
      shelf: [shelves.grocery],
    };
  });
  const withoutLogin = { login: undefined, 'first-name': 'Odile', 'last-name': 'Vernay', shelf: [] };
  const gone = {
    login: 'parti',
    'first-name': 'Marc',
    'last-name': 'Aubertin',
    'user-position': { ...seller, delete: '1' },
  };
  // The order of this list fixes the numbers: the four sign-ins take `DEMO` to `DEMO + 3` and the
  // team the next 14, so an insertion renumbers everyone after it. Indexes 5, 11 and 17 become
  // managers. `user` is spread last, so the one who left keeps his own position with `delete` "1".
  return [...signIns, ...team, withoutLogin, gone].map((user, index) => ({
    'usr-uid': DEMO + index,
    email: `${plainLetters(user['first-name'])}.${plainLetters(user['last-name'])}@breval.example`,
    '@can-litigation': user.login !== 'rayons',
    'user-position': { ...(index % 6 === 5 ? manager : seller), ...divisionOf(index) },
    ...user,
  }));
}

/** A user as other records name him. */
export const userData = (records: Records, usrUid: unknown) =>
  membersOf(records.find('user', usrUid), ['usr-uid', 'first-name', 'last-name']);

/** A user's name for records that carry it among their own members. */
export function userNames(records: Records, usrUid: unknown): Fields {
  // An unknown number gives both members as undefined instead of failing.
  const user = records.find('user', usrUid);
  return { 'usr-first-name': user?.['first-name'], 'usr-last-name': user?.['last-name'] };
}

export const users: Resource = {
  name: 'user',
  key: ['usr-uid'],
  sample: sampleUsers,
  relations: {
    shelf: { always: 'alone' },
    'user-position': { always: true },
    'usr-user-data': {
      member: true,
      // A user without an entry in `COLLEAGUES` gets undefined here, not an empty list.
      read: (user, records) => COLLEAGUES[Number(user['usr-uid'])]?.map((usrUid) => userData(records, usrUid)),
    },
  },
  routes: [
    {
      method: 'POST',
      path: 'user/:id/change-password',
      answer: ({ part, me, sent, records, sessions }) => {
        const user = records.find('user', part('id'));
        const { 's-old-password': from, 's-usr-password': to } = sent();
        // An unknown id gets the same 403 as another user's.
        if (!user || user['id-resource'] !== me) throw new Refusal(403, 'Ce compte n’est pas le vôtre.');
        // Five characters are refused, six pass. This runs before the old password is checked, so
        // a short new one is reported first.
        if (typeof to !== 'string' || to.length < 6) {
          throw new Refusal(400, 'Le nouveau mot de passe doit contenir au moins 6 caractères.');
        }
        if (!sessions.changePassword(user, String(from), to)) {
          throw new Refusal(400, "L'ancien mot de passe est incorrect.");
        }
        return jsonAnswer({});
      },
    },
  ],
};
