import { formatIsoDay, padTwo, toDate } from '../../core/values/dates';

// Times are counted on the clock on the wall, never in milliseconds: an hour stays an hour when the clocks change.

export const DAY_MINUTES = 1440;
/** 23:59: a visit ends on its own day. */
export const DAY_LAST_MINUTE = 1439;
export const DAY_SNAP_MINUTES = 15;
export const MIN_EVENT_MINUTES = 15;

export interface TimeRange {
  start: Date;
  end: Date;
}

export const clamp = (value: number, least: number, most: number) => Math.max(least, Math.min(value, most));
export const roundToStep = (value: number, step: number) => Math.round(value / step) * step;

export const minuteOfDay = (date: Date) => date.getHours() * 60 + date.getMinutes();

/** The moment that lies so many minutes after the day's midnight. */
export const atMinute = (day: Date, minute: number) =>
  new Date(day.getFullYear(), day.getMonth(), day.getDate(), 0, minute);

/** "9:5" or "09:05:00" as the minute of the day. */
export function readMinute(time = ''): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

export const addMinutes = (date: Date, minutes: number) => atMinute(date, minuteOfDay(date) + minutes);

const exactMinutes = (start: Date, end: Date) =>
  (+end - +start) / 60_000 + (start.getTimezoneOffset() - end.getTimezoneOffset());

/** The minutes from start to end, rounded up. */
export const minutesBetween = (start: Date, end: Date) => Math.ceil(exactMinutes(start, end));

/** The minutes from start to end, rounded towards zero. Takes the end first. */
export const minutesDiff = (end: Date, start: Date) => Math.trunc(exactMinutes(start, end));

/** "09:05" */
export const minutesToClock = (minute: number) => `${padTwo(Math.floor(minute / 60) % 24)}:${padTwo(minute % 60)}`;
export const formatClockTime = (date: Date) => minutesToClock(minuteOfDay(date));
export const formatClockRange = ({ start, end }: TimeRange) => `${formatClockTime(start)} - ${formatClockTime(end)}`;

/** "09:05:00", as records hold a time. */
export const recordTime = (date: Date) => `${formatClockTime(date)}:${padTwo(date.getSeconds())}`;

/** "9:5", as the two creation forms send a time. */
export const creationTime = (date: Date) => `${date.getHours()}:${date.getMinutes()}`;

/** Moves a start, in minutes of the day, so that a visit of that duration still ends on the same day. */
export const clampStartForDuration = (start: number, duration: number) => clamp(start, 0, DAY_LAST_MINUTE - duration);

/** Moves a start so that the whole length lies within the day; only what is longer than a day is cut. */
export function clampToDay(start: Date, length: number, day = start): TimeRange {
  const first = clampStartForDuration(minutesDiff(start, atMinute(day, 0)), length);
  return { start: atMinute(day, first), end: atMinute(day, Math.min(first + length, DAY_LAST_MINUTE)) };
}

/** The time of a visit that is to be created. */
export interface VisitSlot {
  /** "2026-03-14" */
  date: string;
  /** "09:00:00" */
  startTime: string;
  endTime: string;
}

export function newSlotAt(at: Date, minutes = 60): VisitSlot {
  const { start, end } = clampToDay(at, Math.max(MIN_EVENT_MINUTES, minutes));
  return { date: formatIsoDay(start), startTime: recordTime(start), endTime: recordTime(end) };
}

/** A day and a time of a record as one local moment. */
export function readMoment(day: string, time = ''): Date {
  const moment = atMinute(toDate(day), readMinute(time));
  moment.setSeconds(Number(time.split(':')[2] ?? 0));
  return moment;
}

export const isSameEventTime = (one: TimeRange, other: TimeRange) =>
  +one.start === +other.start && +one.end === +other.end;

/** The times at which a new visit or task begins: that day at the present time, for an hour. */
export function hourFromNow(day: Date): TimeRange {
  const start = atMinute(day, minuteOfDay(new Date()));
  return { start, end: addMinutes(start, 60) };
}
