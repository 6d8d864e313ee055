import { useEffect, useEffectEvent } from 'react';
import { mayHaveBeenSaved } from '../server/failureKinds';
import { Listeners } from '../store/Listeners';
import { changeInHistory, type ListName } from './historyLists';

const readers = new Listeners<ListName>();

/** The server may hold more than the lists of this name: those on display are read again, saved ones at the return. */
export function doubtLists(listName: ListName): void {
  changeInHistory(listName, (list) => ({ ...list, forceReload: true }));
  readers.tell(listName);
}

/** Waits for a creation. Without an answer the user is told to look whether it exists, so its lists must be true. */
export async function addingTo<T>(listName: ListName, creation: Promise<T>): Promise<T> {
  try {
    return await creation;
  } catch (failure) {
    if (mayHaveBeenSaved(failure)) doubtLists(listName);
    throw failure;
  }
}

/** For who holds lists on display. */
export function useListDoubts(readAgain: (listName: ListName) => void): void {
  const readLatest = useEffectEvent(readAgain);
  useEffect(() => readers.subscribe((listName) => readLatest(listName)), []);
}
