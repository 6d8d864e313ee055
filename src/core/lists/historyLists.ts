import { appStore } from '../store/appStore';
import { type HistoryEntry, updateBreadcrumbs } from '../store/historySlice';
import {
  type Identified,
  type ListResult,
  type OrderAfter,
  withoutRecord,
  withRecordFirst,
  withRecordReplaced,
} from './recordLists';

/** The name of a list in the entries of the screen history. */
export type ListName = `${string}List`;
type SavedList = ListResult<Identified>;

interface Addition<T> {
  /** For lists that have an order of their own. */
  sort?: (first: T, second: T) => number;
  /** Leaves out entries that the record does not belong to, such as another customer's. */
  where?: (entry: HistoryEntry) => boolean;
}

/**
 * Earlier screens come back as they were left, so a change must also reach the lists that they saved. The screen on
 * display saves its own state over its entry: change that too.
 */
export function addFirstToHistory<T extends Identified>(
  listName: ListName,
  record: T,
  { sort, where = () => true }: Addition<T> = {},
): void {
  patchLists(listName, (list, entry) => {
    if (!where(entry)) return list;
    const longer = withRecordFirst(list as ListResult<T>, record);
    return sort ? { ...longer, resource: [...longer.resource].sort(sort) } : longer;
  });
}

/** The record keeps its place, unless `orderAfter` gives an order when it sees the former record. */
export function replaceInHistory<T extends Identified>(
  listName: ListName,
  record: T,
  orderAfter?: OrderAfter<T>,
): void {
  patchLists(listName, (list) => withRecordReplaced(list as ListResult<T>, record, orderAfter));
}

export function removeFromHistory(listName: ListName, record: Identified): void {
  patchLists(listName, (list) => withoutRecord(list, record));
}

/** For a list with rules of its own. `change` gives the list itself where there is nothing to change. */
export function changeInHistory<T extends Identified>(
  listName: ListName,
  change: (list: ListResult<T>, entry: HistoryEntry) => ListResult<T>,
): void {
  patchLists(listName, (list, entry) => change(list as ListResult<T>, entry));
}

function patchLists(listName: ListName, patch: (list: SavedList, entry: HistoryEntry) => SavedList) {
  const history = appStore.getState().breadcrumbs;
  history.forEach((entry, position) => {
    const saved = entry[listName] as Partial<SavedList> | undefined;
    if (!saved) return;
    const list = { ...saved, resource: saved.resource ?? [], xTotalCount: Number(saved.xTotalCount) || 0 };
    const patched = patch(list, entry);
    if (patched === list) return;
    const level = history.length - 1 - position;
    appStore.dispatch(updateBreadcrumbs({ breadcrumbObj: { ...entry, [listName]: patched }, level }));
  });
}
