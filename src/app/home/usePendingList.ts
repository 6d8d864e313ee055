import { useRef } from 'react';
import { type ListName, useListNews, withNews } from '../../core/lists/listNews';
import type { Identified, ListResult } from '../../core/lists/recordLists';
import { useRead } from '../../core/reading/useRead';

export type PendingList<Item extends Identified> = ReturnType<typeof usePendingList<Item>>;

/** A list that a tile counts and its view shows. Another shelf reads it again; without one nothing is read. */
export function usePendingList<Item extends Identified>(
  slfUid: number | false | undefined,
  load: (slfUid: number, count?: number) => Promise<ListResult<Item>>,
  listName: ListName,
) {
  const isWholeWanted = useRef(false);
  // One may have been added.
  const read = useRead(slfUid, (shelf) => load(shelf, isWholeWanted.current ? total + 1 : undefined));
  const { answer, failure } = read;
  const records = answer?.resource ?? [];
  const total = Math.max(answer?.xTotalCount ?? 0, records.length);

  // What was validated, closed or deleted is no longer pending, also when it was before the answer: the server knows.
  useListNews((news) => {
    if (news.listName !== listName || !slfUid) return;
    read.changeAnswer((list) => withNews(list, news.change));
    void read.load();
  });

  return {
    /** While it is read again, and when that fails, the former answer stays. */
    isLoading: !answer && read.isLoading,
    failure: answer ? undefined : failure,
    retry: read.retry,
    records,
    total,
    /** The server holds more than the tile's answer brought. */
    isPartial: records.length < total,
    readWhole: async () => {
      isWholeWanted.current = true;
      const failure = await read.load();
      if (failure) throw failure;
    },
  };
}
