import { expect, test } from 'vitest';
import { formatIsoDay } from '../../core/values/dates';
import type { ActivityDateFilter } from '../../core/values/periodPresets';
import {
  chosenActivities,
  isDayInPeriod,
  isSpanInPeriod,
  latestActivities,
  periodText,
  statusGroups,
} from './activityFilter';

const january: ActivityDateFilter = { startDate: new Date(2026, 0, 1, 15), endDate: new Date(2026, 0, 31, 9) };
const today = { startDate: new Date(), endDate: new Date() };

test.each([
  ['2026-01-01', january, true],
  ['2026-01-31 23:59:00', january, true],
  ['2025-12-31', january, false],
  [undefined, today, true],
  [undefined, january, false],
  [formatIsoDay(new Date()), { ...january, twelveLastMonth: true }, true],
])('a record of %s belongs to the period: %s', (day, period, expected) => {
  expect(isDayInPeriod(period, day)).toBe(expected);
});

test('a questionnaire over the turn of the year belongs to both, and one without an end runs until today', () => {
  expect(isSpanInPeriod(january, '2025-12-15', '2026-01-05')).toBe(true);
  expect(isSpanInPeriod(january, '2026-02-01', '2026-03-01')).toBe(false);
  expect(isSpanInPeriod(today, '2020-01-01', undefined)).toBe(true);
});

interface Order {
  date: string;
  status: number;
}

const groups = statusGroups<Order>('status', { ongoing: [0, 1], finished: [2, 3, 4, 5, 7, 8], canceled: [6] });
const orders = [6, 0, 8, 1, 6].map((status, day) => ({ status, date: `2026-01-1${day}` }));
const narrowed = (text: string | undefined, period: ActivityDateFilter) =>
  chosenActivities(orders, {
    period,
    isInPeriod: (order, period) => isDayInPeriod(period, order.date),
    group: groups.find((group) => group.text === text),
    latestCount: 3,
  }).map(({ status }) => status);

test('a status narrows the orders of a period, or the latest ones', () => {
  expect(narrowed(undefined, january)).toEqual([6, 0, 8, 1, 6]);
  expect(narrowed('ongoing', january)).toEqual([0, 1]);
  expect(narrowed('finished', january)).toEqual([8]);
  expect(narrowed('canceled', january)).toEqual([6, 6]);
  expect(narrowed('canceled', latestActivities())).toEqual([6]);
});

test('the chip of a period names it, or shows its dates', () => {
  expect(periodText(latestActivities())).toBe('Dernières activités');
  expect(periodText(january)).toBe('01/01/2026 au 31/01/2026');
});
