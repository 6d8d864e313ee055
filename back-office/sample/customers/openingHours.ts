/*
 * Builds flat records of opening times, with keys such as `tue-open-pm-time`. Places alone tie the
 * data together: a week follows the order of `DAYS`, and a day's times that of `MOMENTS`.
 */
import type { Fields } from '../../records';
import { time } from '../days';

const DAYS = ['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'];
const MOMENTS = ['open-am', 'close-am', 'open-pm', 'close-pm'];

type Hours = readonly [string, string, string, string];

const WITH_BREAK: Hours = [time(8, 30), time(12, 30), time(14), time(19)];
const ALL_DAY: Hours = [time(8, 30), '', '', time(20)];
const MORNING: Hours = [time(9), time(12, 30), '', ''];
const CLOSED: Hours = ['', '', '', ''];

/** The 28 times of a shop's week. */
const week = (days: readonly Hours[]): Fields =>
  Object.fromEntries(
    DAYS.flatMap((day, dayIndex) =>
      MOMENTS.map((moment, index) => [`${day}-${moment}-time`, days[dayIndex]?.[index] ?? '']),
    ),
  );

/**
 * These are spread into shop records; `none` still holds all 28 keys, each with an empty string.
 */
export const OPENING_HOURS = {
  village: week([CLOSED, WITH_BREAK, WITH_BREAK, WITH_BREAK, WITH_BREAK, WITH_BREAK, MORNING]),
  supermarket: week([ALL_DAY, ALL_DAY, ALL_DAY, ALL_DAY, ALL_DAY, ALL_DAY, MORNING]),
  /** Every time is set. */
  full: week(DAYS.map(() => WITH_BREAK)),
  none: week([]),
};
