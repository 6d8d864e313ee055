import { type TextKey, translator } from '../../core/translator';
import { formatDayMonthYear, formatIsoDay, isoDateOrToday } from '../../core/values/dates';
import { keysOf } from '../../core/values/objects';
import { type ActivityDateFilter, activityPresets, datesOfToday } from '../../core/values/periodPresets';

/** A filter chip that keeps some records of a list, such as the orders under way. */
export interface ActivityGroup<T> {
  /** The key of the chip's text. It also names the group in the saved state of a screen. */
  text: TextKey;
  holds(record: T): boolean;
}

type DayText = string | null | undefined;

/**
 * The period "latest activities": the newest records, whatever their dates. Every list of activities starts with it.
 */
export function latestActivities(): ActivityDateFilter {
  const now = new Date();
  return { lastActivities: true, startDate: now, endDate: now };
}

/** The text on the chip of a period. */
export function periodText(period: ActivityDateFilter): string {
  const preset = activityPresets.find(({ flag }) => period[flag]);
  if (preset) return translator.t(preset.text);
  return `${formatDayMonthYear(period.startDate)} ${translator.t('to')} ${formatDayMonthYear(period.endDate)}`;
}

/**
 * Whether a record that lasts, such as a questionnaire, falls into a period. A missing start or end counts as today.
 */
export function isSpanInPeriod(period: ActivityDateFilter, start: DayText, end: DayText): boolean {
  const { startDate, endDate } = datesOfToday(period);
  return isoDateOrToday(end) >= formatIsoDay(startDate) && isoDateOrToday(start) <= formatIsoDay(endDate);
}

/** Whether a day falls into a period, which includes its first and last day. A missing day counts as today. */
export const isDayInPeriod = (period: ActivityDateFilter, day: DayText) => isSpanInPeriod(period, day, day);

/** The usual filter chips for records with a status. `statuses` gives the values that each chip stands for. */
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
  /** The number of records that "latest activities" shows. */
  latestCount: number;
}

/** Filters records by period and group. The latest ones are counted before the group filters them. */
export function chosenActivities<T>(records: T[], choice: ActivityChoice<T>): T[] {
  const { period, isInPeriod, group, latestCount } = choice;
  const ofPeriod = period.lastActivities
    ? records.slice(0, latestCount)
    : records.filter((record) => isInPeriod(record, period));
  return group ? ofPeriod.filter((record) => group.holds(record)) : ofPeriod;
}
