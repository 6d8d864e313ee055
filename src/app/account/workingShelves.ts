import type { ShelfRecord } from '../../core/records/user';
import { isWorkingShelf } from '../../core/records/user';

/** The shelves that the user may choose to work on, by name. */
export function workingShelves(shelves: ShelfRecord[]): ShelfRecord[] {
  return shelves.filter(isWorkingShelf).sort((first, second) => (first.name ?? '').localeCompare(second.name ?? ''));
}

/** Whether the user has no shelf to choose from, apart from the current one. */
export const hasAtMostOneWorkingShelf = (shelves: ShelfRecord[]) => workingShelves(shelves).length <= 1;
