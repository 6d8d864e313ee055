import type { ShelfRecord } from '../../core/records/user';
import { workingShelfOptions } from '../../core/values/options';

/** The shelves that the user may choose to work on, by name. */
export function workingShelves(shelves: ShelfRecord[]): ShelfRecord[] {
  return shelves
    .filter((shelf) => workingShelfOptions(shelf))
    .sort((first, second) => (first.name ?? '').localeCompare(second.name ?? ''));
}

/** Then there is nothing to choose. */
export const hasAtMostOneWorkingShelf = (shelves: ShelfRecord[]) => workingShelves(shelves).length <= 1;
