import { expect, test } from 'vitest';
import { datePresets, filterPlanogramsByDate, presetFilter } from './dateFilter';

test('a period includes all of its first and last day, and a planogram without a date counts as of today', () => {
  const planograms = ['2024-03-01 23:59:00', '2024-03-02 00:00:00', '2024-05-31 18:00:00', '2024-06-01', undefined].map(
    (date) => ({ date }),
  );
  const shown = (startDate: Date, endDate: Date) =>
    filterPlanogramsByDate(planograms, { startDate, endDate }).map(({ date }) => date);

  expect(shown(new Date(2024, 2, 2, 15), new Date(2024, 4, 31, 9))).toEqual([
    '2024-03-02 00:00:00',
    '2024-05-31 18:00:00',
  ]);
  expect(shown(new Date(2025, 0, 1), new Date(2999, 0, 1))).toEqual([undefined]);
});

test('the period "to come" ends in a year at the same time of day', () => {
  const now = new Date(2024, 4, 31, 9, 30);
  expect(datePresets.map((preset) => presetFilter(preset, now))).toContainEqual({
    toCome: true,
    startDate: now,
    endDate: new Date(2025, 4, 31, 9, 30),
  });
});
