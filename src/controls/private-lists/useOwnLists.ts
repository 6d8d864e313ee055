import { useEffect } from 'react';
import type { ListName } from '../../core/lists/listNews';
import { asList, type ListResult } from '../../core/lists/recordLists';
import { dropLateDrafts } from '../../core/page/dropLateDrafts';
import { useOnChange } from '../../core/page/useOnChange';
import { useReading } from '../../core/reading/useRead';
import { perSession } from '../../core/session/untilLogout';
import { listDraft, type PrivateList } from './privateList';

const lastShown = perSession(() => new Map<ListName, ListResult<PrivateList>>());

const none: never[] = [];

/**
 * Reads all the user's lists of one kind. Shows those that he saw last at once, while they are read again.
 *
 * @param isAskedAtOnce false when the caller itself calls `load`, as a screen does when it opens
 */
export function useOwnLists<List extends PrivateList>(
  listName: ListName,
  fetchAll: () => Promise<List[]>,
  isAskedAtOnce = true,
) {
  const { answer, failure, load } = useReading(async () => {
    const lists = await fetchAll();
    dropLateDrafts(
      listName,
      lists.map((list) => listDraft(listName, list)),
    );
    return asList(lists);
  }, listName);
  useOnChange([], () => {
    if (isAskedAtOnce) void load();
  });
  useEffect(() => {
    if (answer) lastShown().set(listName, answer);
  }, [answer, listName]);

  const known = answer ?? (lastShown().get(listName) as typeof answer);
  return { bags: known?.resource ?? none, isLoading: !known && !failure, failure, load };
}
