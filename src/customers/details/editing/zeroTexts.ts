/**
 * The server stores "0" for "none" in telephone numbers, addresses and the like. In an input it would be a wrong value.
 */
const NONE = '0';

/** A stored text as an input shows it: empty for "0". */
export const withoutZero = (stored: string | null | undefined) => (stored === NONE ? '' : (stored ?? ''));

/** Prepares a form's values for saving: a text that was stored as "0" and is still empty goes back as "0". */
export function withStoredZeros<T extends object>(edited: T, stored: T): T {
  const untouched = Object.entries(stored).filter(
    ([member, value]) => value === NONE && edited[member as keyof T] === '',
  );
  return { ...edited, ...Object.fromEntries(untouched) };
}
