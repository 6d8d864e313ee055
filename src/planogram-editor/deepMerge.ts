import { isPlainObject } from '../core/values/objects';

/** Merges `changes` into a copy of `base`, at every depth. A list replaces the whole former list. */
export function briselDeepMerge<T extends object>(base: T, changes: object): T {
  const merged = Object.entries(changes).map(([key, value]) => {
    const former = Object.hasOwn(base, key) ? base[key as keyof T] : undefined;
    return [key, isPlainObject(former) && isPlainObject(value) ? briselDeepMerge(former, value) : value];
  });
  return { ...base, ...Object.fromEntries(merged) };
}
