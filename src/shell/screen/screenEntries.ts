import { appStore } from '../../core/store/appStore';
import { deleteBreadcrumbs, type HistoryEntry } from '../../core/store/historySlice';

export const lastEntry = (): HistoryEntry | undefined => appStore.getState().breadcrumbs.at(-1);

/**
 * The last history entry, when it belongs to this screen: two customer sheets share their title, but not their path.
 */
export function ownEntry(title: string, path: string): HistoryEntry | undefined {
  const entry = lastEntry();
  return entry?.title === title && entry.path === path ? entry : undefined;
}

/** The position in the browser's own history, as the router numbers it. */
export const browserStep = (): number | undefined => window.history.state?.idx;

/** Removes the history entries above a browser step. The device's back button leaves them behind when it goes back. */
export function leaveEntriesAbove(step = Number.POSITIVE_INFINITY): void {
  while ((lastEntry()?.step ?? 0) > step) appStore.dispatch(deleteBreadcrumbs());
}
