import { useState } from 'react';
import { type Identified, type ListResult, withoutRecord } from '../../core/lists/recordLists';
import { useRead } from '../../core/reading/useRead';

export type PendingList<Item extends Identified> = ReturnType<typeof usePendingList<Item>>;

/** A list that a tile counts and its view shows. Another shelf reads it again; without one nothing is read. */
export function usePendingList<Item extends Identified>(
  slfUid: number | false | undefined,
  load: (slfUid: number, count?: number) => Promise<ListResult<Item>>,
) {
  const first = useRead(slfUid, load);
  const [whole, setWhole] = useState<{ after?: ListResult<Item>; list: ListResult<Item> }>();
  // Kept apart, since an answer that was under way may still hold them.
  const [deleted, setDeleted] = useState<Identified[]>([]);

  const isReadWhole = whole !== undefined && whole.after === first.answer;
  const read = isReadWhole ? whole.list : first.answer;
  const list = read && deleted.reduce<ListResult<Item>>(withoutRecord, read);
  const records = list?.resource ?? [];
  const total = Math.max(list?.xTotalCount ?? 0, records.length);

  return {
    ...first,
    records,
    total,
    /** The server holds more than the tile's answer brought. */
    isPartial: !isReadWhole && records.length < total,
    readWhole: async () => {
      if (slfUid) setWhole({ after: first.answer, list: await load(slfUid, total) });
    },
    remove: (record: Identified) => setDeleted((others) => [...others, record]),
  };
}
