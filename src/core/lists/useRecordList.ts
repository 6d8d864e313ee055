import { useMemo, useRef, useState } from 'react';
import { useOnChange } from '../page/useOnChange';
import { logError } from '../server/envelope';
import { asError } from '../values/asError';
import { type ListName, readWithNews, useListNews, withNews } from './listNews';
import { emptyList, type ListResult } from './recordLists';

export interface ListRequest<Filter> {
  /** From 0. */
  page: number;
  filter: Filter;
}

/** What a screen keeps in its history entry to show the list again without a request. */
export interface SavedRecordList<T, Filter> extends ListRequest<Filter> {
  list: ListResult<T>;
}

interface RecordListState<T, Filter> extends SavedRecordList<T, Filter> {
  isLoading: boolean;
  /** Its message can be shown. */
  failure: Error | null;
  /**
   * The records are those of the page and filter on display. Put it into the history entry: else the user would
   * return to an empty list after a failure.
   */
  loaded: boolean;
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
  const [state, setState] = useState<RecordListState<T, Filter>>(() => ({
    list: emptyList,
    page: 0,
    filter: initialFilter,
    isLoading: false,
    failure: null,
    loaded: false,
  }));
  const wanted = useRef<ListRequest<Filter>>({ page: 0, filter: initialFilter });

  async function request(change: Partial<ListRequest<Filter>>) {
    const asked = { ...wanted.current, ...change };
    wanted.current = asked;
    setState((old) => ({ ...old, ...asked, isLoading: true, failure: null, loaded: false }));
    try {
      const list = await readWithNews(listName, () => fetchPage(asked));
      if (wanted.current === asked) setState((old) => ({ ...old, list, isLoading: false, loaded: true }));
    } catch (failure) {
      logError(failure);
      if (wanted.current === asked) setState((old) => ({ ...old, isLoading: false, failure: asError(failure) }));
    }
  }

  useListNews((news) => {
    if (news.listName !== listName || !(state.loaded || state.isLoading || state.failure)) return;
    changeList((list) => withNews(list, news.change));
    if (withNews(state.list, news.change).forceReload) void request({});
  });

  function changeList(change: (list: ListResult<T>) => ListResult<T>) {
    setState((old) => {
      const list = change(old.list);
      return list === old.list ? old : { ...old, list };
    });
  }

  const { list, page, filter } = state;
  const saved = useMemo(() => ({ list, page, filter }), [list, page, filter]);
  return {
    ...state,
    saved,
    /** Asks for the page on display, or again for the one that failed. */
    load: () => request({}),
    showPage: (page: number) => request({ page }),
    /** Starts again from the first page, unless only the order changes. */
    applyFilter: (filter: Filter, page = 0) => request({ page, filter }),
    changeList,
    restore: (saved: SavedRecordList<T, Filter>) => {
      wanted.current = { page: saved.page, filter: saved.filter };
      setState({ ...saved, isLoading: false, failure: null, loaded: true });
      if (saved.list.forceReload) void request({});
    },
  };
}

/** When a deletion, here or on a later screen, has emptied a page of such a list, shows the one before. */
export function useStepBack(
  { loaded, page, list }: { loaded: boolean; page: number; list: ListResult<unknown> },
  showPage: (page: number) => unknown,
): void {
  const isPageGone = loaded && page > 0 && list.resource.length === 0;
  useOnChange([isPageGone], () => {
    if (isPageGone) showPage(page - 1);
  });
}
