import type { PlanogramRecord } from '../../core/records/planogramDocuments';
import { type DateInput, toDate } from '../../core/values/dates';
import { type ActivityDateFilter, activityPresets, type PeriodPreset } from '../../core/values/periodPresets';

/** A period: a preset, named by its flag, or two typed dates. */
export type DateFilter = ActivityDateFilter;

const LAST_ACTIVITIES = 12;

function aYearFrom(now: Date): [Date, Date] {
  const end = new Date(now);
  end.setFullYear(now.getFullYear() + 1);
  return [now, end];
}

/** Corvia's periods, except that "to come" ends at the current time of day and not at midnight. */
export const datePresets = activityPresets.map((preset) =>
  preset.flag === 'toCome' ? { ...preset, period: aYearFrom } : preset,
);

export function presetFilter({ flag, period }: PeriodPreset<DateFilter>, now = new Date()): DateFilter {
  const [startDate, endDate] = period(now);
  return { [flag]: true, startDate, endDate };
}

export const lastActivitiesFilter = (now = new Date()): DateFilter => ({
  lastActivities: true,
  startDate: now,
  endDate: now,
});

export const midnightOf = (date: DateInput) => new Date(toDate(date).setHours(0, 0, 0, 0));

/** Keeps planograms that were created in the period, both ends included. One without a date counts as of today. */
export function filterPlanogramsByDate<Planogram extends Pick<PlanogramRecord, 'date'>>(
  planograms: Planogram[],
  filter: DateFilter,
): Planogram[] {
  if (filter.lastActivities) return planograms.slice(0, LAST_ACTIVITIES);
  return planograms.filter(({ date }) => {
    const day = midnightOf(date || new Date());
    return day >= midnightOf(filter.startDate) && day <= midnightOf(filter.endDate);
  });
}
