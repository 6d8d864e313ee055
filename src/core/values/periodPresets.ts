export interface Period {
  startDate: Date;
  endDate: Date;
}

/** A period that a list is narrowed to. Without a flag it was typed as two dates. */
export interface MediaDateFilter extends Period {
  /** The latest records, whatever their dates. */
  lastActivities?: boolean;
  today?: boolean;
  week?: boolean;
  month?: boolean;
}

export interface ActivityDateFilter extends Period {
  toCome?: boolean;
  /** The latest records, whatever their dates. */
  lastActivities?: boolean;
  threeLastMonth?: boolean;
  twelveLastMonth?: boolean;
  lastYear?: boolean;
}

export interface PeriodPreset<Filter> {
  /** The flag that this choice sets in the filter. */
  flag: keyof Filter;
  /** The key of this choice's text. */
  text: string;
  /** Start and end as seen from `now`. */
  period: (now: Date) => [start: Date, end: Date];
  /** Draws a thick line under this choice, to set the next group apart. */
  endsGroup?: boolean;
}

/** Midnight of a day near `now`. A day that the month lacks runs on into the next one. */
const midnight = (now: Date, { years = 0, months = 0, days = 0 }) =>
  new Date(now.getFullYear() + years, now.getMonth() + months, now.getDate() + days);

export const mediaPresets: PeriodPreset<MediaDateFilter>[] = [
  { flag: 'lastActivities', text: 'last-medias', period: (now) => [now, now] },
  { flag: 'today', text: 'today', period: (now) => [now, now] },
  { flag: 'week', text: '7-last-days', period: (now) => [midnight(now, { days: -7 }), now] },
  { flag: 'month', text: '30-last days', period: (now) => [midnight(now, { days: -30 }), now], endsGroup: true },
];

export const activityPresets: PeriodPreset<ActivityDateFilter>[] = [
  { flag: 'toCome', text: 'to-come', period: (now) => [now, midnight(now, { years: 1 })] },
  { flag: 'lastActivities', text: 'last-activities', period: (now) => [now, now] },
  { flag: 'threeLastMonth', text: '3-last-months', period: (now) => [midnight(now, { months: -3 }), now] },
  {
    flag: 'twelveLastMonth',
    text: '12-last-months',
    period: (now) => [midnight(now, { years: -1 }), now],
    endsGroup: true,
  },
  {
    flag: 'lastYear',
    text: 'last-year',
    period: (now) => [new Date(now.getFullYear() - 1, 0, 1), new Date(now.getFullYear() - 1, 11, 31)],
    endsGroup: true,
  },
];

/** The dates of a period as of today: a preset may have been chosen yesterday, and left open over night. */
export function datesOfToday(period: MediaDateFilter & ActivityDateFilter): Period {
  const preset = [...mediaPresets, ...activityPresets].find(({ flag }) => period[flag]);
  if (!preset) return period;
  const [startDate, endDate] = preset.period(new Date());
  return { startDate, endDate };
}

const isValidDate = (value: unknown): value is Date => value instanceof Date && !Number.isNaN(value.getTime());

export const isOrderedDateRange = (start: unknown, end: unknown): boolean =>
  isValidDate(start) && isValidDate(end) && start <= end;
