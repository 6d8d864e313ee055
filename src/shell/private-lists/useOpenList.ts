import { useRef } from 'react';
import { notify } from '../../core/page/notify';
import { useReading } from '../../core/reading/useRead';
import { inTurn } from '../../core/server/inTurn';
import { translator } from '../../core/translator';

/**
 * Reads and changes one of the user's lists, for its screen. A change posts all entries, so each starts from the answer
 * to the one before.
 *
 * @param name as `inTurn` takes it
 */
export function useOpenList<List>(name: string, read: () => Promise<List>) {
  const newest = useRef<List>(undefined);
  const reading = useReading(() =>
    inTurn(name, async () => {
      newest.current = await read();
      return newest.current;
    }),
  );
  const change = (post: (list: List) => Promise<List>) =>
    inTurn(name, async () => {
      if (!newest.current) return;
      newest.current = await post(newest.current);
      reading.setAnswer(newest.current);
    });
  /** Posts the removal of an entry, and tells the user how it went. */
  const remove = (post: (list: List) => Promise<List>) =>
    change(post).then(
      () => notify('success', translator.t('delete-confirmed')),
      (reason) => notify('error', reason),
    );
  return { ...reading, change, remove };
}

export type OpenList<List> = ReturnType<typeof useOpenList<List>>;
