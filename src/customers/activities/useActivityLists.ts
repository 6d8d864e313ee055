import { useCallback, useEffect, useMemo, useRef, useState } from 'react';
import { readWithNews, useListNews, withNews } from '../../core/lists/listNews';
import { emptyList, type Identified, type ListResult } from '../../core/lists/recordLists';
import { logError } from '../../core/server/envelope';
import type { HistoryEntry } from '../../core/store/historySlice';
import { asError } from '../../core/values/asError';
import type { ActivityHost, ActivityKind, ActivityList } from './activityKind';
import type { ActivityName } from './activityNames';

type Records = ListResult<Identified>;

const notRead: ActivityList = { isLoading: true };

/** The state of a list that is never read, because the screen does not name its kind or the kind is switched off. */
const notShown: ActivityList = { list: emptyList, isLoading: false };

const isDue = (kind: ActivityKind, { cmrUid, slfUid, customer }: ActivityHost) =>
  cmrUid !== '' && (slfUid !== undefined || !kind.needsShelf) && (customer !== undefined || !kind.needsCustomer);

async function outcomeOf(kind: ActivityKind, host: ActivityHost): Promise<ActivityList> {
  try {
    const { failure, ...list } = await readWithNews(kind.listName, () => kind.read(host));
    return { list, failure, isLoading: false };
  } catch (failure) {
    logError(failure);
    return { failure: asError(failure), isLoading: false };
  }
}

/** Reads one list for each kind of activity on a screen, once the shelf or customer that the kind needs is known. */
export function useActivityLists(kinds: readonly ActivityKind[], host: ActivityHost, onlyFirst?: number) {
  const [lists, setLists] = useState<Partial<Record<ActivityName, ActivityList>>>({});
  /** The newest request for each kind. Answers to older ones are ignored. */
  const asked = useRef(new Map<ActivityName, symbol>());

  const read = useCallback(
    async (kind: ActivityKind): Promise<ActivityList> => {
      const request = Symbol(kind.name);
      asked.current.set(kind.name, request);
      const put = (change: Partial<ActivityList>) => {
        if (asked.current.get(kind.name) !== request) return;
        setLists((old) => ({ ...old, [kind.name]: { ...(old[kind.name] ?? notRead), ...change } }));
      };
      put({ isLoading: true, failure: undefined });
      // Waits for the code of the cards too. If React suspended on them, it would render them only after everything
      // else. If their code cannot be loaded, they show the error themselves.
      const [outcome] = await Promise.all([outcomeOf(kind, host), kind.Cards.preload?.().catch(() => {})]);
      put(outcome);
      return outcome;
    },
    [host],
  );

  // Skips restored lists: they are in `asked`, because `Screen` calls `restore` before this effect runs.
  useEffect(() => {
    for (const kind of kinds.slice(0, onlyFirst))
      if (!asked.current.has(kind.name) && isDue(kind, host)) void read(kind);
  }, [kinds, onlyFirst, host, read]);

  useListNews((news) => {
    for (const kind of kinds) {
      if (kind.listName !== news.listName) continue;
      setLists((old) => {
        const state = old[kind.name];
        const list = withNews(state?.list, news.change);
        return list === state?.list ? old : { ...old, [kind.name]: { ...state, list } };
      });
      const { forceReload } = withNews(lists[kind.name]?.list ?? emptyList, news.change);
      if (forceReload && isDue(kind, host)) void read(kind);
    }
  });

  /** The lists for the screen's history entry. An incomplete one is left out, so that it is read again. */
  const saved = useMemo(() => {
    const complete = kinds.flatMap((kind) => {
      const { list, failure } = lists[kind.name] ?? notRead;
      return list && !failure ? [[kind.listName, list]] : [];
    });
    return Object.fromEntries(complete) as Partial<HistoryEntry>;
  }, [kinds, lists]);

  const restore = (entry: HistoryEntry) => {
    for (const kind of kinds) {
      const list = entry[kind.listName] as Records | undefined;
      if (!list) continue;
      setLists((old) => ({ ...old, [kind.name]: { list, isLoading: false } }));
      if (kind.readWhen !== 'every-return' && !list.forceReload) asked.current.set(kind.name, Symbol(kind.name));
    }
  };

  const listOf = <T = Identified>(name: ActivityName) =>
    (kinds.some((kind) => kind.name === name) ? (lists[name] ?? notRead) : notShown) as ActivityList<T>;

  const wholeList = async <T = Identified>(name: ActivityName, isOutdated = false) => {
    const kind = kinds.find((one) => one.name === name);
    const known = listOf(name);
    const mustRead = isOutdated || known.isLoading || known.failure;
    const { list = emptyList, failure } = kind && mustRead ? await read(kind) : known;
    if (failure) throw failure;
    return list as ListResult<T>;
  };

  return { listOf, wholeList, read, saved, restore };
}
