import { type AxiosResponse, isAxiosError } from 'axios';
import type { ListResult } from '../lists/recordLists';
import { isPlainObject } from '../values/objects';

/** A server's answer, of which any part may be missing. */
type Answer = Partial<Pick<AxiosResponse, 'data' | 'headers'>> | null | undefined;

/** A record with its related records, each marked by its `@rel`: a list, or one record alone. */
interface Related {
  resource?: unknown;
}

const pageOf = (answer: Answer): unknown => answer?.data?.resource?.resource;

/** The records of a list answer: the server sends a single match as an object, and none as nothing. */
export const resourceList = <T>(answer: Answer): T[] => toArray(pageOf(answer) as T | T[]);

/** The number of matches on the server, over all pages. */
export const totalCount = (answer: Answer): number => Number(answer?.headers?.['x-total-count'] || 0);

export const listResult = <T>(answer: Answer): ListResult<T> => ({
  resource: resourceList<T>(answer),
  xTotalCount: totalCount(answer),
});

/** How many records came with this answer. Only for lists read whole: the last page of one record counts 0. */
export function pageRecordCount(answer: Answer): number {
  const total = totalCount(answer);
  const page = pageOf(answer);
  if (!total || !page) return 0;
  return Array.isArray(page) ? page.length : Number(total === 1);
}

/** The record of an answer that holds one. A server may say that all went well, and send none. */
export const singleRecord = <T>(answer: Answer): T | undefined => answer?.data?.resource;

export function childrenByRel<T extends object = Record<string, unknown>>(
  record: Related | null | undefined,
  rel: string,
): T[] {
  return toArray(record?.resource as T | T[]).filter((child) => relOf(child) === rel);
}

/** The first related record of that kind, in `resource` or in the member named. */
export function findByRel<T extends object = Record<string, unknown>>(
  record: object | null | undefined,
  rel: string,
  member = 'resource',
): T | null | undefined {
  const related = record?.[member as keyof typeof record] as T | T[] | undefined;
  if (Array.isArray(related)) return related.find((child) => relOf(child) === rel);
  return related && relOf(related) === rel ? related : null;
}

const relOf = (record: unknown) => (isPlainObject(record) ? record['@rel'] : undefined);

/** Makes a new list of nothing, one value or many. 0 and the empty text count as nothing. */
export function toArray<T>(value: T | T[] | null | undefined): T[] {
  if (!value) return [];
  if (Array.isArray(value)) return [...value];
  return [isPlainObject(value) ? { ...value } : value];
}

/** Writes an error to the console. Of an HTTP failure only text and status: its request holds token and password. */
export function logError(error: unknown): void {
  if (!isAxiosError(error)) console.error(error);
  else console.error(error.message, error.response?.status ?? error.code);
}
