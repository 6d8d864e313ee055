import { combineDayAndTime } from '../../core/values/dates';
import { DAY_MINUTES, minuteOfDay, minutesDiff, type TimeRange } from './dayTimes';
import { addDays, isSameDay } from './weeks';

/** Moves an end that was chosen on a clock into the 24 hours after the start. */
export function normalizeVisitEnd(start: Date, end: Date): Date {
  if (end < start) return addDays(end, 1);
  return minutesDiff(end, start) >= DAY_MINUTES ? addDays(end, -1) : end;
}

/** The key of the text that says why a visit cannot have these times. */
export function visitTimeError({ start, end }: TimeRange): string | undefined {
  if (minuteOfDay(end) < minuteOfDay(start)) return 'oops-visit-cannot-extend-over-2-days';
  return minuteOfDay(end) === minuteOfDay(start) ? 'oops-visit-cannot-last-0-minute' : undefined;
}

/** The visit's times, moved to another day. */
export function visitOnDay({ start, end }: TimeRange, day: Date): TimeRange {
  const moved = combineDayAndTime(day, start);
  return { start: moved, end: normalizeVisitEnd(moved, combineDayAndTime(day, end)) };
}

export const TASK_DATE_ERROR = 'oops-task-date-not-valid';

/** The key of the text that says why a task cannot have these times. */
export function taskTimeError({ start, end }: TimeRange): string | undefined {
  if (end < start) return isSameDay(start, end) ? 'oops-task-time-not-valid' : TASK_DATE_ERROR;
  return +end === +start ? 'oops-task-cannot-last-0-minute' : undefined;
}
