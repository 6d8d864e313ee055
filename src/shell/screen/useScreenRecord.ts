import { useRef, useState } from 'react';
import { type ListName, readWithNews, useListNews, withNews } from '../../core/lists/listNews';
import type { ListResult } from '../../core/lists/recordLists';
import { runWithOverlay } from '../../core/page/overlay';
import { asError } from '../../core/values/asError';

export type ScreenRecord<T> = ReturnType<typeof useScreenRecord<T>>;

/** A list that may be behind the server. */
const asksAgain = (held: unknown) => (held as ListResult<unknown> | undefined)?.forceReload;

/**
 * A record or list that a screen reads when it says so: `load` is its `onFirstLoad`, and gives the failure, if any.
 * Only the latest read counts, and one that fails keeps what was shown.
 *
 * @param listName under which the history keeps it: what is saved of it elsewhere shows here too
 */
export function useScreenRecord<T>(read: () => Promise<T>, listName?: ListName) {
  const [state, setState] = useState<{ record?: T; failure?: Error }>({});
  const latest = useRef<symbol>(undefined);

  async function load(): Promise<Error | undefined> {
    const request = Symbol();
    latest.current = request;
    setState((old) => (old.failure ? { record: old.record } : old));
    try {
      const record = await readWithNews(listName, read);
      if (latest.current === request) setState({ record });
      return undefined;
    } catch (error) {
      if (latest.current !== request) return undefined;
      const failure = asError(error);
      setState(({ record }) => ({ record, failure }));
      return failure;
    }
  }

  useListNews((news) => {
    if (news.listName !== listName) return;
    changeRecord((record) => withNews(record, news.change));
    if (asksAgain(withNews(state.record, news.change))) void load();
  });

  function setRecord(record: T | undefined) {
    latest.current = undefined;
    setState({ record });
  }

  /** Does nothing before it has been read: the read will bring the change. */
  function changeRecord(change: (old: T) => T) {
    setState((old) => {
      const record = old.record && change(old.record);
      return record === old.record ? old : { ...old, record };
    });
  }

  return {
    ...state,
    load,
    retry: () => runWithOverlay(load),
    setRecord,
    /** Takes what a history entry saved; what it lacks, or a list that may be behind, is read. */
    restore: async (saved: T | undefined) => {
      if (saved) setRecord(saved);
      return !saved || asksAgain(saved) ? load() : undefined;
    },
    changeRecord,
  };
}
