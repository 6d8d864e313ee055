import type { ShelfRecord } from '../records/user';
import { isWorkingShelf } from '../records/user';
import { toArray } from '../server/envelope';

export interface SelectOption<V = string> {
  value: V;
  label: string;
}

export function enumToOptions(table: Record<string, string>, sort = false): SelectOption[] {
  const options = Object.entries(table).map(([value, label]) => ({ value, label }));
  return sort ? options.sort((first, second) => (first.label < second.label ? -1 : 1)) : options;
}

export const recordsToOptions = (records: { 'id-resource': string; name: string }[]): SelectOption[] =>
  records.map((record) => ({ value: record['id-resource'], label: record.name }));

/** The shelves that the user may choose to work on; nothing when there is none. */
export function workingShelfOptions(shelves: ShelfRecord | ShelfRecord[] | null | undefined) {
  const options = toArray(shelves)
    .filter(isWorkingShelf)
    .map((shelf) => ({ value: shelf['slf-uid'] ?? '', label: shelf.name ?? '' }));
  return options.length > 0 ? options : undefined;
}
