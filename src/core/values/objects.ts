export const isPlainObject = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

export function omitKeys<T extends object, K extends PropertyKey>(record: T, keys: readonly K[]): Omit<T, K> {
  return Object.fromEntries(Object.entries(record).filter(([key]) => !keys.includes(key as K))) as Omit<T, K>;
}

/** The members of `after` whose values differ from those of `before`. */
export const changedMembers = <T extends object>(before: T, after: T) =>
  Object.fromEntries(
    Object.entries(after).filter(([name, value]) => !Object.is(value, before[name as keyof T])),
  ) as Partial<T>;

export function shallowEqual(first: object, second: object): boolean {
  const entries = Object.entries(first);
  return (
    entries.length === Object.keys(second).length &&
    entries.every(([key, value]) => Object.hasOwn(second, key) && Object.is(value, second[key as keyof typeof second]))
  );
}

/** Moves an item within the list itself; a target outside the list means its nearest end. */
export function moveArrayItem<T>(list: T[], from: number, to: number): T[] {
  const target = Math.min(Math.max(to, 0), list.length - 1);
  list.splice(target, 0, ...list.splice(from, 1));
  return list;
}

export const joinOrNull = (first: string | number | null, second: string | number | null) =>
  first === null || second === null ? null : `${first}${second}`;

/** `Object.keys` with the names that the type declares. Only for objects that have no other members. */
export const keysOf = <T extends object>(object: T) => Object.keys(object) as (keyof T & string)[];

/** 0, 1, 2 ... without `count` itself. */
export const upTo = (count: number) => [...Array(count).keys()];
