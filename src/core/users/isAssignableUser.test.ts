import { expect, test } from 'vitest';
import type { UserRecord } from '../records/user';
import { isAssignableUser } from './isAssignableUser';

const position = (gone?: string) => ({ '@rel': 'user-position' as const, delete: gone });
const shelf = { '@rel': 'shelf' as const };

test.each<[string, Partial<UserRecord>, boolean]>([
  ['one position', { resource: position('0') }, true],
  ['a position among his shelves', { resource: [shelf, position()] }, true],
  ['a position deleted with "1"', { resource: position('1') }, false],
  ['a position deleted with "true"', { resource: [position('true')] }, false],
  ['no position', { resource: shelf }, false],
  ['no login', { resource: position(), login: '' }, false],
])('a user with %s', (_case, user, isAssignable) => {
  expect(isAssignableUser({ 'usr-uid': 1, login: 'ana', ...user })).toBe(isAssignable);
});
