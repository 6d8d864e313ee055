const DAY = 86_400_000;
/** The Julian day number of 1 January 1970. */
const EPOCH = 2_440_588;
/** The first and the last day that can be read: 15 October 1582 and 31 December 3999. */
const FIRST = 2_299_161;
const LAST = 3_182_029;

/** The Julian day number, under which the server stores a day. Months count from 1. */
export const julianDay = (year: number, month: number, day: number) =>
  new Date(0).setUTCFullYear(year, month - 1, day) / DAY + EPOCH;

/**
 * The day of a Julian day number as "2024-2-29", without leading zeros; undefined when the number stands for no day.
 */
export function julianDayToDate(number: number): string | undefined {
  if (!(number >= FIRST && number <= LAST)) return undefined;
  const date = new Date((number - EPOCH) * DAY);
  return `${date.getUTCFullYear()}-${date.getUTCMonth() + 1}-${date.getUTCDate()}`;
}
