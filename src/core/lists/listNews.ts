import { useEffect, useEffectEvent, useState } from 'react';
import type { CustomerInfoRecord, CustomerRecord } from '../records/customer';
import type { PlanogramRecord } from '../records/planogramDocuments';
import type { ProductRecord } from '../records/product';
import { appStore } from '../store/appStore';
import type { HistoryEntry } from '../store/historySlice';
import { Listeners } from '../store/Listeners';
import { asList, type Identified, type ListResult } from './recordLists';

/**
 * The lists that history entries keep, by name, each with its type of record. A saved record finds its lists by that
 * name.
 *
 * @public Each feature adds its own, beside its record: `declare module '.../core/lists/listNews'`.
 */
export interface ListRecords {
  customerList: CustomerRecord;
  customerInfoList: CustomerInfoRecord;
  planogramList: PlanogramRecord;
  productList: ProductRecord;
}

export type ListName = keyof ListRecords;

/** The names of lists that hold such records. */
export type ListNameOf<T> = { [Name in ListName]: T extends ListRecords[Name] ? Name : never }[ListName];

/** Applies a saved change to a list; `entry` tells whose list it is. Returns the same object when nothing changes. */
export type ListChange = (list: ListResult<Identified>, entry: HistoryEntry) => ListResult<Identified>;

interface ListNews {
  listName: ListName;
  change: ListChange;
}

/** Announces every record that this page has saved to the components that show records. */
export const listNews = new Listeners<ListNews>();

const entryOnDisplay = (): HistoryEntry => appStore.getState().breadcrumbs.at(-1) ?? { title: '' };

const isList = (held: object): held is ListResult<Identified> => 'xTotalCount' in held;

/** Applies a change to a list or a single record. A deleted single one stays, since its screen is left anyway. */
export function withNews<T>(held: T, change: ListChange): T {
  if (!held) return held;
  const entry = entryOnDisplay();
  if (isList(held)) {
    const changed = change(held, entry);
    // An answer may bring more than its list, such as why a part of it is missing.
    return changed === held ? held : { ...held, ...changed };
  }
  const [record, added] = change(asList([held as Identified]), entry).resource;
  return record && !added ? (record as T) : held;
}

/** Calls `follow` for each saved change, whatever the name of its lists. For components that show lists or records. */
export function useListNews(follow: (news: ListNews) => void): void {
  const followLatest = useEffectEvent(follow);
  useEffect(() => listNews.subscribe((news) => followLatest(news)), []);
}

/** Reads a list or a record, and adds to the answer what the user has saved since the request was sent. */
export async function readWithNews<T>(listName: ListName | undefined, read: () => Promise<T>): Promise<T> {
  const meanwhile: ListChange[] = [];
  const end = listNews.subscribe((news) => {
    if (news.listName === listName) meanwhile.push(news.change);
  });
  try {
    const answer = await read();
    return meanwhile.reduce((held, change) => withNews(held, change), answer);
  } finally {
    end();
  }
}

/**
 * State for one record that a component holds itself, as a dialog does. Follows what is saved of that record elsewhere.
 */
export function useSavedRecord<T extends Identified>(listName: ListNameOf<T>, initial?: T) {
  const [record, setRecord] = useState(initial);
  useListNews((news) => {
    if (news.listName === listName) setRecord((old) => withNews(old, news.change));
  });
  return [record, setRecord] as const;
}
