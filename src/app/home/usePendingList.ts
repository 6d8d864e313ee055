import { useRef } from 'react';
import { type ListName, useListNews, withNews } from '../../core/lists/listNews';
import type { Identified, ListResult } from '../../core/lists/recordLists';
import { useRead } from '../../core/reading/useRead';

export type PendingList<Item extends Identified> = ReturnType<typeof usePendingList<Item>>;

/** Reads the records that a tile counts and its view lists, again for each shelf. Without a shelf nothing is read. */
export function usePendingList<Item extends Identified>(
  slfUid: number | false | undefined,
  load: (slfUid: number, count?: number) => Promise<ListResult<Item>>,
  listName: ListName,
) {
  const isWholeWanted = useRef(false);
  // Asks for one record more than before, because one may have been added.
  const read = useRead(slfUid, (shelf) => load(shelf, isWholeWanted.current ? total + 1 : undefined));
  const { answer, failure } = read;
  const records = answer?.resource ?? [];
  const total = Math.max(answer?.xTotalCount ?? 0, records.length);

  // A record that was validated, closed or deleted is no longer pending. Reads the list again, because only the server
  // knows whether its last answer still counted that record.
  useListNews((news) => {
    if (news.listName !== listName || !slfUid) return;
    read.changeAnswer((list) => withNews(list, news.change));
    void read.load();
  });

  return {
    /** False while the list is read again: the old answer stays, even when the new read fails. */
    isLoading: !answer && read.isLoading,
    failure: answer ? undefined : failure,
    retry: read.retry,
    records,
    total,
    /** The server holds more records than the tile has read. */
    isPartial: records.length < total,
    readWhole: async () => {
      isWholeWanted.current = true;
      const failure = await read.load();
      if (failure) throw failure;
    },
  };
}
