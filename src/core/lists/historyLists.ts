import type { CustomerRecord } from '../records/customer';
import { mayHaveBeenSaved } from '../server/failureKinds';
import { appStore } from '../store/appStore';
import { type HistoryEntry, updateBreadcrumbs } from '../store/historySlice';
import { type ListChange, type ListName, type ListNameOf, listNews } from './listNews';
import {
  type Identified,
  type ListResult,
  type OrderAfter,
  onlyRecord,
  withoutRecord,
  withRecordFirst,
  withRecordReplaced,
} from './recordLists';

const customerPath = /^\/customer(?:-delivered)?\/([^/]+)/;

/**
 * Whether a record that is added to a customer belongs in the lists of this history entry: not when the entry's
 * screen shows another customer. A screen that is still loading names its customer only in its path, or as `cmrUid`.
 */
export function isEntryOfCustomer(entry: HistoryEntry, cmrUid: number | string): boolean {
  const customer = onlyRecord<CustomerRecord>(entry.customerList)?.['cmr-uid'];
  const shown = customer ?? entry.cmrUid ?? entry.path?.match(customerPath)?.[1];
  return shown === undefined || String(shown) === String(cmrUid);
}

/**
 * Adds a new record to every list of that name: to those that earlier screens left in the history, and to those on
 * display, which follow by `useListNews`.
 *
 * @param owner the customer whose lists it joins, or which entries are meant where lists belong to something else
 * @param sort for lists that have an order of their own
 */
export function addFirstToHistory<T extends Identified>(
  listName: ListNameOf<T>,
  record: T,
  owner: number | string | ((entry: HistoryEntry) => boolean),
  sort?: (first: T, second: T) => number,
): void {
  tellChange(listName, (list, entry) => {
    if (!(typeof owner === 'function' ? owner(entry) : isEntryOfCustomer(entry, owner))) return list;
    const longer = withRecordFirst(list as ListResult<T>, record);
    return sort && longer !== list ? { ...longer, resource: longer.resource.toSorted(sort) } : longer;
  });
}

/** Replaces a changed record in every list of that name. It keeps its place, unless `orderAfter` gives a new order. */
export function replaceInHistory<T extends Identified>(
  listName: ListNameOf<T>,
  record: T,
  orderAfter?: OrderAfter<T>,
): void {
  tellChange(listName, (list) => withRecordReplaced(list as ListResult<T>, record, orderAfter));
}

export function removeFromHistory(listName: ListName, record: Identified): void {
  tellChange(listName, (list) => withoutRecord(list, record));
}

/** Changes every list of that name by its own rule. `change` returns the same list object to change nothing. */
export function changeInHistory<T extends Identified>(
  listName: ListNameOf<T>,
  change: (list: ListResult<T>, entry: HistoryEntry) => ListResult<T>,
): void {
  tellChange(listName, (list, entry) => change(list as ListResult<T>, entry));
}

/** Marks every list of this name as perhaps outdated: read again at once on display, or when the user returns to it. */
export const doubtLists = (listName: ListName) => tellChange(listName, (list) => ({ ...list, forceReload: true }));

/** Waits for a creation. Without an answer the user is told to look in the lists for it, so they are read again. */
export async function addingTo<T>(listName: ListName, creation: Promise<T>): Promise<T> {
  try {
    return await creation;
  } catch (failure) {
    if (mayHaveBeenSaved(failure)) doubtLists(listName);
    throw failure;
  }
}

/** The lists of that name in an entry. A screen with two of them calls the second 'visited/customerList', say. */
const listsNamed = (listName: ListName, entry: HistoryEntry) =>
  Object.entries(entry).filter(([name, list]) => list && (name === listName || name.endsWith(`/${listName}`)));

function tellChange(listName: ListName, change: ListChange) {
  const history = appStore.getState().breadcrumbs;
  history.forEach((entry, position) => {
    const changed = listsNamed(listName, entry).flatMap(([name, list]) => {
      const saved = list as Partial<ListResult<Identified>>;
      const whole = { ...saved, resource: saved.resource ?? [], xTotalCount: Number(saved.xTotalCount) || 0 };
      const patched = change(whole, entry);
      return patched === whole ? [] : [[name, patched]];
    });
    if (changed.length === 0) return;
    const level = history.length - 1 - position;
    appStore.dispatch(updateBreadcrumbs({ breadcrumbObj: { ...entry, ...Object.fromEntries(changed) }, level }));
  });
  listNews.tell({ listName, change });
}
