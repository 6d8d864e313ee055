import { isPlainObject } from '../core/values/objects';

/** A new record: at every depth a member of `changes` replaces that of `base`; a list replaces the whole list. */
export function briselDeepMerge<T extends object>(base: T, changes: object): T {
  const merged = Object.entries(changes).map(([key, value]) => {
    const former = Object.hasOwn(base, key) ? base[key as keyof T] : undefined;
    return [key, isPlainObject(former) && isPlainObject(value) ? briselDeepMerge(former, value) : value];
  });
  return { ...base, ...Object.fromEntries(merged) };
}
