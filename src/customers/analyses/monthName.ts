import { translator } from '../../core/translator';

const monthKeys = [
  'month-january',
  'month-february',
  'month-march',
  'month-april',
  'month-may',
  'month-june',
  'month-july',
  'month-august',
  'month-september',
  'month-october',
  'month-november',
  'month-december',
];

/** The name of a month; 0 is January. */
export function monthName(month: number): string {
  const key = monthKeys[month];
  return key ? translator.t(key) : '';
}
