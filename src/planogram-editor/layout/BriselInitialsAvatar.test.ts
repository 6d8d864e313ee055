import { expect, test } from 'vitest';
import { briselInitials } from './BriselInitialsAvatar';

test.each([
  ['jean paul dupont', 'JD'],
  ['Dupont', 'DU'],
  ['  anne   marie ', 'AM'],
  ['x', 'X'],
])('the initials of "%s" are %s', (name, expected) => {
  expect(briselInitials(name)).toBe(expected);
});
