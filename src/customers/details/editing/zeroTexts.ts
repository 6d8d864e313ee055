/** Stored for "none" in a phone number, an address and the like. In a field it would be a wrong value. */
const NONE = '0';

/** A stored text as its field starts. */
export const withoutZero = (stored: string | null | undefined) => (stored === NONE ? '' : (stored ?? ''));

/** What a form holds, as it is saved: a field that showed "0" as empty and is still empty goes back as it was stored. */
export function withStoredZeros<T extends object>(edited: T, stored: T): T {
  const untouched = Object.entries(stored).filter(
    ([member, value]) => value === NONE && edited[member as keyof T] === '',
  );
  return { ...edited, ...Object.fromEntries(untouched) };
}
