import { expect, test } from 'vitest';
import { passwordFaults } from './passwordRules';

test.each([
  { typed: ['', '', ''], empty: ['old', 'new', 'confirmation'], message: undefined },
  { typed: ['', 'secret', 'Secret'], empty: ['old'], message: 'password-mismatch' },
  { typed: ['secret', 'secret', 'other'], empty: [], message: 'new-password-must-be-different' },
  { typed: ['secret', 'secret ', 'secret '], empty: [], message: undefined },
])('what is wrong with the passwords $typed', ({ typed: [old = '', chosen = '', confirmation = ''], ...faults }) => {
  expect(passwordFaults({ old, new: chosen, confirmation })).toEqual(faults);
});
