import { isPlainObject, shallowEqual } from '../values/objects';

/** The copy of every list and record that was handed in. A copy is its own copy. */
const copies = new WeakMap<object, unknown>();

const isCopied = (value: unknown): value is Record<string, unknown> =>
  Array.isArray(value) || (isPlainObject(value) && Object.getPrototypeOf(value) === Object.prototype);

/**
 * Copies a screen's value for the store, at every depth, because the store freezes what it holds. A screen replaces
 * what it changes, so one tap in a list of 600 records copies one of them. Gives `former` itself where nothing differs
 * from it. Dates, files and functions stay the same objects.
 */
export function savedCopy<T>(value: T, former?: unknown): T {
  if (!isCopied(value)) return value;
  if (copies.has(value)) return copies.get(value) as T;

  const before = isCopied(former) && Array.isArray(former) === Array.isArray(value) ? former : undefined;
  const fresh = Array.isArray(value)
    ? value.map((member, index) => savedCopy(member, before?.[index]))
    : Object.fromEntries(Object.entries(value).map(([name, member]) => [name, savedCopy(member, before?.[name])]));
  // Frozen here, the store need not go through its members again.
  const copy = before && shallowEqual(fresh, before) ? before : Object.freeze(fresh);
  copies.set(value, copy).set(copy, copy);
  return copy as T;
}
