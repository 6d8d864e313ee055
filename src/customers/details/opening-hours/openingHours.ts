import type { CustomerRecord, OpeningHourField, WeekDay } from '../../../core/records/customer';
import { toTimeWithZeroSeconds, trimSeconds } from '../../../core/values/dates';

export const weekDays: readonly WeekDay[] = ['mon', 'tue', 'wed', 'thu', 'fri', 'sat', 'sun'];

/** The fields with the four times of a day, in order. */
export const dayFields = (day: WeekDay): OpeningHourField[] => [
  `${day}-open-am-time`,
  `${day}-close-am-time`,
  `${day}-open-pm-time`,
  `${day}-close-pm-time`,
];

/** The 28 times of a week, each such as "08:30:00" or empty. */
export type OpeningHours = Record<OpeningHourField, string>;

export const openingHoursOf = (customer: Partial<CustomerRecord>): OpeningHours =>
  Object.fromEntries(
    weekDays.flatMap(dayFields).map((field) => [field, customer[field] ?? '']),
  ) as unknown as OpeningHours;

export interface DayHours {
  name: string;
  am_open: string;
  am_close: string;
  pm_open: string;
  pm_close: string;
}

/** The text keys of the days' names, in the order of `Date.getDay`. */
const dayNames = [
  ['week-sunday', 'sun'],
  ['week-monday', 'mon'],
  ['week-tuesday', 'tue'],
  ['week-wednesday', 'wed'],
  ['week-thursday', 'thu'],
  ['week-friday', 'fri'],
  ['week-saturday', 'sat'],
] as const;

/** The seven days from `today` (0 for Sunday) on, with `name` as text key. Empty when no time is set all week. */
export function weekFrom(today: number, customer: CustomerRecord | undefined): DayHours[] {
  const hours = customer && openingHoursOf(customer);
  if (!hours || !Object.values(hours).some(Boolean)) return [];
  const week = dayNames.map(([name, day]) => {
    const [am_open = '', am_close = '', pm_open = '', pm_close = ''] = dayFields(day).map((field) => hours[field]);
    return { name, am_open, am_close, pm_open, pm_close };
  });
  return [...week.slice(today), ...week.slice(0, today)];
}

/** Converts a time to a date, for the time input. Takes a day without a change of clocks, so that every time exists. */
export function timeOfDay(text: string): Date | null {
  const time = trimSeconds(text);
  return time ? new Date(`2000-01-01T${time}`) : null;
}

export const timeText = (time: Date | null) => (time ? toTimeWithZeroSeconds(time) : '');
