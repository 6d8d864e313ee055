import type { Fields } from './records';

/** Related records as a list, whether one was sent as an object, several as an array, or none. */
export function toList(value: unknown): Fields[] {
  if (Array.isArray(value)) return value as Fields[];
  return typeof value === 'object' && value !== null ? [value as Fields] : [];
}
