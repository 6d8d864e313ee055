import { expect, test } from 'vitest';
import { cutPage } from './recordLists';

test('a page that a deletion has emptied gives way to the last one with records', () => {
  const records = [...Array(21).keys()];
  expect(cutPage(records, 1, 20)).toEqual({ pageCount: 2, page: 1, records: [20] });
  expect(cutPage(records.slice(1), 1, 20)).toMatchObject({ pageCount: 1, page: 0, records: { length: 20 } });
  expect(cutPage([], 1, 20)).toEqual({ pageCount: 0, page: 0, records: [] });
});
