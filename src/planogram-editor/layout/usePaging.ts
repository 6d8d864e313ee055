import { useEffect, useEffectEvent, useState } from 'react';
import type { ListResult } from '../../core/lists/recordLists';
import { shallowEqual } from '../../core/values/objects';

export const PAGE_SIZE = 25;

/** Whether an applied filter changes nothing: the list is then not read again by itself, so the caller must do it. */
export const isSameSearch = (page: number, filter: object, chosen: object) =>
  page === 0 && shallowEqual(filter, chosen);

/**
 * Keeps the user on a page that exists: a stored one may lie beyond the last, after deletions or on another shelf.
 * @param list the page on display; undefined while it loads
 */
export function usePaging(list: ListResult<unknown> | undefined, page: number, setPage: (page: number) => void) {
  // Keeps the last total while the next page loads, so that the page bar stays, and with it the focus.
  const [total, setTotal] = useState(0);
  if (list && list.xTotalCount !== total) setTotal(list.xTotalCount);

  const isBeyondLast = page > 0 && list?.resource.length === 0;
  const toFirst = useEffectEvent(() => setPage(0));
  useEffect(() => {
    if (isBeyondLast) toFirst();
  }, [isBeyondLast]);

  const totalPageNb = Math.max(1, Math.ceil(total / PAGE_SIZE));
  return { isBeyondLast, pagination: { curPage: page, totalPageNb, handlePageChange: setPage } };
}
