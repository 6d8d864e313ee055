/** Records on display, and how many the server holds in all. */
export interface ListResult<T> {
  resource: T[];
  xTotalCount: number;
  /** It may be behind the server: a list on display is read again at once, a saved one when the user returns. */
  forceReload?: boolean;
  /** A screen's own record, to which no other is added. */
  isOne?: boolean;
  /** A later page, or what a filter lets through: only the server knows whether a new record belongs there. */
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

/** A screen's own record as its history entry saves it, where changes made on other screens reach it. */
export const listOfOne = <T>(record: T | null | undefined): ListResult<T> => ({
  ...asList(record ? [record] : []),
  isOne: true,
});

/** A list as a history entry gives it back: the entry does not know what its lists hold. */
export const savedList = <T>(member: unknown) => member as ListResult<T> | undefined;

/** Reads a list of one back; nothing when its record has been deleted since. */
export const onlyRecord = <T>(member: unknown) => savedList<T>(member)?.resource[0];

/** Visits and tasks share lists, but not their numbering. A bare id names a record of any kind. */
const isSame = (first: Identified, second: Identified) =>
  first['id-resource'] === second['id-resource'] &&
  (first['@rel'] === undefined || second['@rel'] === undefined || first['@rel'] === second['@rel']);

/** A list that was read again while its creation was in doubt may hold it already. */
export function withRecordFirst<T extends Identified>(list: ListResult<T>, record: T): ListResult<T> {
  if (list.isOne) return list;
  if (record['@href'] && list.resource.some((held) => held['@href'] === record['@href'])) return list;
  if (list.isPart) return { ...list, forceReload: true };
  return { ...list, resource: [record, ...list.resource], xTotalCount: (list.xTotalCount || 0) + 1 };
}

/** How a list is to be sorted once a record has changed; nothing leaves the record in its place. */
export type OrderAfter<T> = (former: T, record: T) => ((first: T, second: T) => number) | undefined;

/** Gives the list itself when it does not hold the record; so does `withoutRecord`. */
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
 * One page of records that are held whole, or will be `total` once they are. When a deletion has emptied the wanted
 * page, the last one with records.
 */
export function cutPage<T>(all: readonly T[], wanted: number, size: number, total = all.length) {
  const pageCount = Math.ceil(total / size);
  const page = Math.max(Math.min(wanted, pageCount - 1), 0);
  return { pageCount, page, records: all.slice(page * size, (page + 1) * size) };
}
