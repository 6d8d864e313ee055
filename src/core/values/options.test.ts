import { expect, test } from 'vitest';
import { colorToHex } from './colours';
import { moveArrayItem, shallowEqual } from './objects';
import { enumToOptions, workingShelfOptions } from './options';
import { avatarColor, initials } from './people';

test('shelves that are only listed cannot be chosen', () => {
  const shelf = { '@rel': 'shelf', 'slf-uid': 1, name: 'Parfums' } as const;
  const listed = { ...shelf, 'slf-uid': 2, 'working-shelf': '0' };
  expect(workingShelfOptions([shelf, listed])).toEqual([{ value: 1, label: 'Parfums' }]);
  expect(workingShelfOptions(shelf)).toHaveLength(1);
  expect(workingShelfOptions([listed])).toBeUndefined();
});

test('choices are sorted on demand, capitals first', () => {
  const labels = (sort: boolean) => enumToOptions({ 1: 'avion', 2: 'Zèbre' }, sort).map(({ label }) => label);
  expect([labels(false), labels(true)]).toEqual([
    ['avion', 'Zèbre'],
    ['Zèbre', 'avion'],
  ]);
});

test.each([
  ['jean dupont martin', 'JD'],
  [' anne ', 'A'],
  ['', ''],
])('%j has the initials %j', (name, expected) => {
  expect(initials(name)).toBe(expected);
});

test('colours of the server hold red in the low byte', () => {
  expect([colorToHex(255), colorToHex(0xff0000)]).toEqual(['#ff0000', '#0000ff']);
  expect([avatarColor('9'), avatarColor('x')]).toEqual(['#8D2164', undefined]);
});

test('an item moved past the end becomes the last one', () => {
  expect(moveArrayItem(['a', 'b', 'c'], 0, 9)).toEqual(['b', 'c', 'a']);
  expect(shallowEqual({ a: undefined }, { b: undefined })).toBe(false);
});
