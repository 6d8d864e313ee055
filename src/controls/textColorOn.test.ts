/*
 * Pins the text colour for fills written in several notations.
 */
import { expect, test } from 'vitest';
import { textColorOn } from './textColorOn';

const [DARK, WHITE] = ['var(--text-primary)', 'var(--text-light)'];

// A colour name holds no digits, so "grey" counts as luminance 0 and gets white.
test.each([
  ['var(--amber)', DARK],
  ['#26c281', DARK],
  ['#ccc', DARK],
  ['rgb(255, 199, 0)', DARK],
  ['#006458', WHITE],
  ['rgb(84,110,246)', WHITE],
  ['grey', WHITE],
])('a text on %s is %s', (fill, color) => {
  document.documentElement.style.setProperty('--amber', '#ffb00b');
  expect(textColorOn(fill)).toBe(color);
});
