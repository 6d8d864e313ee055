import { describe, expect, test } from 'vitest';
import { BriselEnumList } from './enumList';
import { flattenPlanogramTypes } from './planogramTypes';

describe('a list of values and texts', () => {
  const list = new BriselEnumList([
    { Value: 0, Text: 'b' },
    { Value: 1, Text: 'A' },
    { Value: 2, Text: 'a' },
  ]);
  const texts = (order?: 'asc' | 'desc') => list.map((item) => item.Text, order);

  test('finds a value only in its own type', () => {
    expect(list.lookup('2')).toBeUndefined();
    expect(list.lookup(2)?.Text).toBe('a');
  });

  test('sorts without regard to capitals and keeps equal texts in their order', () => {
    expect(texts('asc')).toEqual(['A', 'a', 'b']);
    expect(texts('desc')).toEqual(['b', 'A', 'a']);
    expect(texts()).toEqual(['b', 'A', 'a']);
  });

  test('offers nothing while there is no list', () => {
    const empty = new BriselEnumList();
    expect([empty.items(), empty.getFirst('asc'), empty.getSelectOptions()]).toEqual([undefined, undefined, []]);
  });
});

test('planogram types of the third level are offered with their parent, a flatter tree as it is', () => {
  const type = (uid: string, parent?: string) => ({ 'smtpt-uid': uid, 'smtpt-up-uid': parent, name: uid });
  const flat = [type('A'), type('B', 'A')];
  expect(flattenPlanogramTypes([...flat, type('C', 'B'), type('D', 'A')])).toEqual([
    { ...type('C', 'B'), name: 'B / C' },
  ]);
  expect(flattenPlanogramTypes(flat)).toEqual(flat);
});
