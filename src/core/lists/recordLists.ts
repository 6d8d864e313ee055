/** Records on display, and how many the server holds in all. */
export interface ListResult<T> {
  resource: T[];
  xTotalCount: number;
  /** True when the list may be outdated: it is read again, on display at once, in the history when the user returns. */
  forceReload?: boolean;
  /** True for a screen's own record, held as a list: no other record is added to it. */
  isOne?: boolean;
  /** True for a later page or a filtered list: only the server knows whether a new record belongs there. */
  isPart?: boolean;
}

export interface Identified {
  '@rel'?: string;
  '@href'?: string;
  /** "<dtb-id>,<uid>" */
  'id-resource'?: string;
}

export const emptyList: ListResult<never> = { resource: [], xTotalCount: 0 };

/** Records that have come all at once. */
export const asList = <T>(resource: T[]): ListResult<T> => ({ resource, xTotalCount: resource.length });

/** Wraps a screen's own record as a list for its history entry, where changes made on other screens reach it. */
export const listOfOne = <T>(record: T | null | undefined): ListResult<T> => ({
  ...asList(record ? [record] : []),
  isOne: true,
});

/** A list as a history entry gives it back: the entry does not know what its lists hold. */
export const savedList = <T>(member: unknown) => member as ListResult<T> | undefined;

/** The record that `listOfOne` has wrapped; undefined when it has been deleted since. */
export const onlyRecord = <T>(member: unknown) => savedList<T>(member)?.resource[0];

/**
 * Compares type and id, because visits and tasks share lists, but not their numbering. Without a type the id is enough.
 */
const isSame = (first: Identified, second: Identified) =>
  first['id-resource'] === second['id-resource'] &&
  (first['@rel'] === undefined || second['@rel'] === undefined || first['@rel'] === second['@rel']);

/** Adds a new record at the top. A list that was read again while the creation was in doubt may hold it already. */
export function withRecordFirst<T extends Identified>(list: ListResult<T>, record: T): ListResult<T> {
  if (list.isOne) return list;
  if (record['@href'] && list.resource.some((held) => held['@href'] === record['@href'])) return list;
  if (list.isPart) return { ...list, forceReload: true };
  return { ...list, resource: [record, ...list.resource], xTotalCount: (list.xTotalCount || 0) + 1 };
}

/** Gives the new order of a list after one of its records has changed; undefined leaves the record in its place. */
export type OrderAfter<T> = (former: T, record: T) => ((first: T, second: T) => number) | undefined;

/** Returns the same list object when it does not hold the record; so does `withoutRecord`. */
export function withRecordReplaced<T extends Identified>(
  list: ListResult<T>,
  record: T,
  orderAfter?: OrderAfter<T>,
): ListResult<T> {
  const former = list.resource.find((old) => isSame(old, record));
  if (!former) return list;
  const resource = list.resource.map((old) => (isSame(old, record) ? record : old));
  const order = orderAfter?.(former, record);
  return { ...list, resource: order ? resource.sort(order) : resource };
}

export function withoutRecord<T extends Identified>(list: ListResult<T>, record: Identified): ListResult<T> {
  const resource = list.resource.filter((old) => !isSame(old, record));
  if (resource.length === list.resource.length) return list;
  // A list that was saved without its total counts what it shows.
  return { ...list, resource, xTotalCount: Math.max(list.xTotalCount - 1, 0) || resource.length };
}

/**
 * Cuts one page out of all records; `total` counts them while some are still to come. When a deletion has emptied the
 * wanted page, gives the last one with records.
 */
export function cutPage<T>(all: readonly T[], wanted: number, size: number, total = all.length) {
  const pageCount = Math.ceil(total / size);
  const page = Math.max(Math.min(wanted, pageCount - 1), 0);
  return { pageCount, page, records: all.slice(page * size, (page + 1) * size) };
}
