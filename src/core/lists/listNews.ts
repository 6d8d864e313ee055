import { useEffect, useEffectEvent, useState } from 'react';
import type { CustomerInfoRecord, CustomerRecord } from '../records/customer';
import type { PlanogramRecord } from '../records/planogramDocuments';
import type { ProductRecord } from '../records/product';
import { appStore } from '../store/appStore';
import type { HistoryEntry } from '../store/historySlice';
import { Listeners } from '../store/Listeners';
import { asList, type Identified, type ListResult } from './recordLists';

/**
 * The record type of each list that history entries keep, by the list's name: what is saved of such a record finds the
 * lists by that name.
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

/** What happened to the lists of one name; the entry tells whose list it is. Gives the list itself where nothing did. */
export type ListChange = (list: ListResult<Identified>, entry: HistoryEntry) => ListResult<Identified>;

interface ListNews {
  listName: ListName;
  change: ListChange;
}

/** Everything that this page has saved, told to whoever shows records. */
export const listNews = new Listeners<ListNews>();

const entryOnDisplay = (): HistoryEntry => appStore.getState().breadcrumbs.at(-1) ?? { title: '' };

const isList = (held: object): held is ListResult<Identified> => 'xTotalCount' in held;

/** A list or a single record after a change. A deletion leaves a single one: who deleted it also leaves its screen. */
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

/** For who shows lists or records; it hears of those of every name. */
export function useListNews(follow: (news: ListNews) => void): void {
  const followLatest = useEffectEvent(follow);
  useEffect(() => listNews.subscribe((news) => followLatest(news)), []);
}

/** Reads a list or a record. What was saved meanwhile may be missing from the answer, and is laid over it. */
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

/** State for one record that a component holds by itself, as in a dialog. What is saved of it elsewhere gets there. */
export function useSavedRecord<T extends Identified>(listName: ListNameOf<T>, initial?: T) {
  const [record, setRecord] = useState(initial);
  useListNews((news) => {
    if (news.listName === listName) setRecord((old) => withNews(old, news.change));
  });
  return [record, setRecord] as const;
}
