import { type TextKey, translator } from '../../core/translator';
import { formatDayMonthYear, formatIsoDay, isoDateOrToday } from '../../core/values/dates';
import { keysOf } from '../../core/values/objects';
import { type ActivityDateFilter, activityPresets, datesOfToday } from '../../core/values/periodPresets';

/** A chip that keeps some records of a list, such as the orders under way. */
export interface ActivityGroup<T> {
  /** It also names the group in what a screen saves. */
  text: TextKey;
  holds(record: T): boolean;
}

type DayText = string | null | undefined;

/** The latest records, whatever their dates: what every list of activities starts with. */
export function latestActivities(): ActivityDateFilter {
  const now = new Date();
  return { lastActivities: true, startDate: now, endDate: now };
}

/** What the chip of a period says. */
export function periodText(period: ActivityDateFilter): string {
  const preset = activityPresets.find(({ flag }) => period[flag]);
  if (preset) return translator.t(preset.text);
  return `${formatDayMonthYear(period.startDate)} ${translator.t('to')} ${formatDayMonthYear(period.endDate)}`;
}

/** For records that last, such as a questionnaire. A missing end or start counts as today. */
export function isSpanInPeriod(period: ActivityDateFilter, start: DayText, end: DayText): boolean {
  const { startDate, endDate } = datesOfToday(period);
  return isoDateOrToday(end) >= formatIsoDay(startDate) && isoDateOrToday(start) <= formatIsoDay(endDate);
}

/** Both ends of the period belong to it. A record without a date counts as today's. */
export const isDayInPeriod = (period: ActivityDateFilter, day: DayText) => isSpanInPeriod(period, day, day);

/** The usual chips of a list whose records have a status: the numbers that each stands for. */
export const statusGroups = <T extends object>(
  field: keyof T,
  statuses: Partial<Record<'ongoing' | 'finished' | 'canceled', readonly number[]>>,
): ActivityGroup<T>[] =>
  keysOf(statuses).map((text) => ({
    text,
    holds: (record) => statuses[text]?.includes(Number(record[field])) ?? false,
  }));

interface ActivityChoice<T> {
  period: ActivityDateFilter;
  isInPeriod(record: T, period: ActivityDateFilter): boolean;
  group?: ActivityGroup<T>;
  /** How many "last activities" are. */
  latestCount: number;
}

/** The records that a period and a group leave of a list. The latest ones are counted before the group narrows them. */
export function chosenActivities<T>(records: T[], choice: ActivityChoice<T>): T[] {
  const { period, isInPeriod, group, latestCount } = choice;
  const ofPeriod = period.lastActivities
    ? records.slice(0, latestCount)
    : records.filter((record) => isInPeriod(record, period));
  return group ? ofPeriod.filter((record) => group.holds(record)) : ofPeriod;
}
