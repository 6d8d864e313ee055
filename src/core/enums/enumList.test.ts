import { expect, test } from 'vitest';
import { EnumList } from './enumList';

const status = new EnumList([
  { value: '1', text: 'b' },
  { value: '2', text: 'à transmettre', default: true },
  { value: '3', text: 'c' },
  { value: '9', text: 'ancien', forDisplayOnly: true },
]);

test.each([
  [undefined, false, ['b', 'à transmettre', 'c']],
  ['Asc', false, ['à transmettre', 'b', 'c']],
  ['Desc', true, ['c', 'b', 'ancien', 'à transmettre']],
] as const)('the labels of a select sorted %s, with old values: %s', (sort, withOld, labels) => {
  expect(status.selectOptions(sort, withOld).map((option) => option.label)).toEqual(labels);
});

test('an old value still has its label', () => {
  expect(status.lookupText(9)).toBe('ancien');
});
