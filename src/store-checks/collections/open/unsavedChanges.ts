import type { CollectionProductRecord, Measures } from '../collectionRecords';

type Line = CollectionProductRecord;

export type LineChange = Measures & Pick<Line, 'order'>;

/** The changes of a check that the server has not taken yet. */
export interface UnsavedChanges {
  /** The changes of each line, by `prd-code`. */
  lines: Record<string, LineChange>;
  note?: string;
}

export const nothingUnsaved: UnsavedChanges = { lines: {} };

export const holdsChanges = ({ lines, note }: UnsavedChanges) => note !== undefined || Object.keys(lines).length > 0;

const fieldsOf = (change: LineChange, keep: (field: keyof LineChange) => boolean): LineChange | undefined => {
  const kept = Object.entries(change).filter(([field]) => keep(field as keyof LineChange));
  return kept.length > 0 ? Object.fromEntries(kept) : undefined;
};

/** The part of a change that the line does not hold already; undefined when there is none. */
export const realChange = (line: Line, change: LineChange) =>
  fieldsOf(change, (field) => (change[field] ?? null) !== (line[field] ?? null));

export function withChanges(unsaved: UnsavedChanges, changes: UnsavedChanges['lines']): UnsavedChanges {
  const lines = { ...unsaved.lines };
  for (const [code, change] of Object.entries(changes)) lines[code] = { ...lines[code], ...change };
  return { ...unsaved, lines };
}

/** The changes that are left after a successful post: all that were made while it was under way. */
export function withoutCarried(unsaved: UnsavedChanges, carried: UnsavedChanges): UnsavedChanges {
  const left = Object.entries(unsaved.lines).flatMap(([code, change]) => {
    const newer = fieldsOf(change, (field) => change[field] !== carried.lines[code]?.[field]);
    return newer ? [[code, newer] as const] : [];
  });
  return { lines: Object.fromEntries(left), note: unsaved.note === carried.note ? undefined : unsaved.note };
}

/** Lays the user's changes over the lines. Lines that he did not change stay the same objects. */
export function laidOver(lines: readonly Line[], changes: UnsavedChanges['lines']): Line[] {
  const changed = lines.map((line) => {
    const change = changes[line['prd-code']];
    return change ? { ...line, ...change } : line;
  });
  const wasReordered = Object.values(changes).some((change) => 'order' in change);
  return wasReordered ? changed.sort((first, second) => (first.order ?? 0) - (second.order ?? 0)) : changed;
}
