import { useRef, useState } from 'react';
import { type ListName, useListNews, withNews } from '../../core/lists/listNews';
import type { Identified, ListResult } from '../../core/lists/recordLists';
import { useRead } from '../../core/reading/useRead';
import { logError } from '../../core/server/envelope';

export type PendingList<Item extends Identified> = ReturnType<typeof usePendingList<Item>>;

/** A list that a tile counts and its view shows. Another shelf reads it again; without one nothing is read. */
export function usePendingList<Item extends Identified>(
  slfUid: number | false | undefined,
  load: (slfUid: number, count?: number) => Promise<ListResult<Item>>,
  listName: ListName,
) {
  const first = useRead(slfUid, load, listName);
  /** What was read after the tile's answer. */
  const [later, setLater] = useState<{ slfUid: number; list: ListResult<Item> }>();
  const latest = useRef<symbol>(undefined);
  const isWholeWanted = useRef(false);

  const list = later?.slfUid === slfUid ? later?.list : first.answer;
  const records = list?.resource ?? [];
  const total = Math.max(list?.xTotalCount ?? 0, records.length);

  async function readAgain() {
    if (!slfUid) return;
    const request = Symbol();
    latest.current = request;
    // One may have been added.
    const read = await load(slfUid, isWholeWanted.current ? total + 1 : undefined);
    if (latest.current === request) setLater({ slfUid, list: read });
  }

  // What was validated, closed or deleted is no longer pending: only the server knows what is.
  useListNews((news) => {
    if (news.listName !== listName || !slfUid || !list) return;
    setLater({ slfUid, list: withNews(list, news.change) });
    readAgain().catch(logError);
  });

  return {
    ...first,
    records,
    total,
    /** The server holds more than the tile's answer brought. */
    isPartial: records.length < total,
    readWhole: () => {
      isWholeWanted.current = true;
      return readAgain();
    },
  };
}
