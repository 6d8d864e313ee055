import { padTwo, toDate } from '../../core/values/dates';
import type { FieldValue } from '../inputs/formInputProps';

/** The date that a field's value stands for; undefined when it reads as none. */
export function readDate(value: FieldValue): Date | undefined {
  if (!value || typeof value === 'boolean') return undefined;
  const date = toDate(value);
  return Number.isNaN(date.getTime()) ? undefined : date;
}

/** "09:05" */
export const clockText = (time: Date) => `${padTwo(time.getHours())}:${padTwo(time.getMinutes())}`;
