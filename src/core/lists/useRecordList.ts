import { useMemo, useRef, useState } from 'react';
import { useOnChange } from '../page/useOnChange';
import { useReading } from '../reading/useRead';
import type { ListName } from './listNews';
import { emptyList, type ListResult } from './recordLists';

export interface ListRequest<Filter> {
  /** Counts from 0. */
  page: number;
  filter: Filter;
}

/** The state of a list that a screen keeps in its history entry, to show it again without a request. */
export interface SavedRecordList<T, Filter> extends ListRequest<Filter> {
  list: ListResult<T>;
}

/**
 * The list of a list screen: one page of records with total and filter. While it loads, the screen shows placeholders;
 * when it fails, the former records stay and `load` tries again. Of several requests only the newest counts.
 *
 * `load` belongs into the screen's first load, `saved` and `restore` into its history.
 *
 * @param listName its name in the history: what is saved of such records shows here too
 */
export function useRecordList<T, Filter = undefined>(
  fetchPage: (request: ListRequest<Filter>) => Promise<ListResult<T>>,
  initialFilter: NoInfer<Filter>,
  listName?: ListName,
) {
  const [{ page, filter }, setShown] = useState<ListRequest<Filter>>({ page: 0, filter: initialFilter });
  const wanted = useRef({ page, filter });
  const reading = useReading<ListResult<T>>(
    async () => ({ isPart: wanted.current.page > 0, ...(await fetchPage(wanted.current)) }),
    listName,
  );
  const { answer: list = emptyList, failure, isLoading, load } = reading;

  function want(change: Partial<ListRequest<Filter>>) {
    wanted.current = { ...wanted.current, ...change };
    setShown(wanted.current);
  }
  const request = (change: Partial<ListRequest<Filter>>) => {
    want(change);
    return load();
  };

  const saved = useMemo(() => ({ list, page, filter }), [list, page, filter]);
  return {
    ...saved,
    saved,
    isLoading,
    failure,
    /**
     * True when the records are those of the page and filter on display. Save this flag in the history entry too:
     * without it the user would return to an empty list after a failure.
     */
    loaded: reading.answer !== undefined && !isLoading && !failure,
    /** Asks for the page on display, or again for the one that failed. */
    load,
    showPage: (page: number) => request({ page }),
    /**
     * Shows what the filter lets through, from its first page on. Pass the current `page` when only the order changes.
     */
    applyFilter: (filter: Filter, page = 0) => request({ page, filter }),
    changeList: reading.changeAnswer,
    restore: ({ list, page, filter }: SavedRecordList<T, Filter>) => {
      want({ page, filter });
      reading.setAnswer(list);
    },
  };
}

/** Shows the page before, when a deletion, here or on a later screen, has emptied the page on display. */
export function useStepBack(
  { loaded, page, list }: { loaded: boolean; page: number; list: ListResult<unknown> },
  showPage: (page: number) => unknown,
): void {
  const isPageGone = loaded && page > 0 && list.resource.length === 0;
  useOnChange([isPageGone], () => {
    if (isPageGone) showPage(page - 1);
  });
}
