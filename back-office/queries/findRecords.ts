/*
 * Answers a list query from the records in memory: the conditions become tests, the records that
 * pass all of them are sorted, and one page is cut out of the result. Tests and sorting read
 * fields through the same `reader`, so a resource's lookup counts for both. The total is taken
 * before the cut.
 */
import type { Records, ServerRecord } from '../records';
import type { Resource } from '../resources/resource';
import { readConditions } from './conditions';
import { parameter, type Query } from './queryText';
import { sorted } from './sorting';

/**
 * Negative or unreadable text gives `otherwise`, because NaN fails the comparison as well.
 */
function wholeNumber(text: string | undefined, otherwise: number): number {
  const number = Number.parseInt(text ?? '', 10);
  return number >= 0 ? number : otherwise;
}

/** The page that a query asks for, and how many records match on all pages. */
export function findRecords(
  resource: Resource,
  query: Query,
  records: Records,
  me: string,
): { page: ServerRecord[]; total: number } {
  const { lookups = {}, ignored = [], defaultOrder } = resource;
  const reader = (field: string) => {
    const lookup = Object.hasOwn(lookups, field) ? lookups[field] : undefined;
    return lookup ? (record: ServerRecord) => lookup(record, records) : (record: ServerRecord) => record[field];
  };
  const tests = readConditions(query, me)
    .filter(({ field }) => !ignored.includes(field))
    .map(({ field, holds }) => {
      const read = reader(field);
      return (record: ServerRecord) => {
        const value = read(record);
        // An array passes when one of its elements does, so an empty array meets no condition.
        return Array.isArray(value) ? value.some(holds) : holds(value);
      };
    });

  const matches = records.all(resource.name).filter((record) => tests.every((test) => test(record)));
  const order = parameter(query, 'sort') || defaultOrder;
  const inOrder = order ? sorted(matches, order, reader) : matches;
  const offset = wholeNumber(parameter(query, 'offset'), 0);
  // Without `count` the page runs to the last match.
  const count = wholeNumber(parameter(query, 'count'), matches.length);
  return { page: inOrder.slice(offset, offset + count), total: matches.length };
}
