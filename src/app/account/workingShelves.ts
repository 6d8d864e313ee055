import type { ShelfRecord } from '../../core/records/user';
import { isWorkingShelf } from '../../core/records/user';

/** The shelves that the user may choose to work on, by name. */
export function workingShelves(shelves: ShelfRecord[]): ShelfRecord[] {
  return shelves.filter(isWorkingShelf).sort((first, second) => (first.name ?? '').localeCompare(second.name ?? ''));
}

/** Then there is nothing to choose. */
export const hasAtMostOneWorkingShelf = (shelves: ShelfRecord[]) => workingShelves(shelves).length <= 1;
