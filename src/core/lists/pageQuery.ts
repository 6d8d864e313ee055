import { buildQueryString, pathPart } from '../server/urls';
import { selectedShelfUid } from '../store/selectedShelf';

export interface PageQuery {
  /** Counts from 0. */
  page?: number;
  count?: number;
  /** Asks only for this customer's records on the selected shelf. */
  cmrUid?: number | string;
  status?: string;
  sort?: string;
  /** A piece of the query as the server reads it, ending in "&": "date>=2026-03-14&". */
  condition?: string;
}

/** The query text that asks for one page of orders or of claims. */
export function pageQueryString(query: PageQuery): string {
  const { page = 0, count = 24, cmrUid, status, sort, condition = '' } = query;
  const before = Object.entries({ offset: page * count, count, status, sort })
    .map(([key, value]) => (value ? `${key}=${value}&` : ''))
    .join('');
  const after = buildQueryString(cmrUid ? { 'cmr-uid': pathPart(cmrUid), 'slf-uid': selectedShelfUid() } : {});
  return `?${before}${condition}${after.slice(1)}`;
}
