import { expect, test } from 'vitest';
import { activityPresets, isOrderedDateRange, mediaPresets } from './periodPresets';

const now = new Date(2025, 4, 31, 15, 30);

test.each([
  ['last-medias', now, now],
  ['today', now, now],
  ['7-last-days', new Date(2025, 4, 24), now],
  ['30-last days', new Date(2025, 4, 1), now],
  ['to-come', now, new Date(2026, 4, 31)],
  // February has no 31st: the day runs on into March.
  ['3-last-months', new Date(2025, 2, 3), now],
  ['12-last-months', new Date(2024, 4, 31), now],
  ['last-year', new Date(2024, 0, 1), new Date(2024, 11, 31)],
])('on 31 May, "%s" runs from %s to %s', (text, start, end) => {
  const preset = [...mediaPresets, ...activityPresets].find((candidate) => candidate.text === text);
  expect(preset?.period(now)).toEqual([start, end]);
});

test.each([
  ['equal days', now, now, true],
  ['an end before the start', now, new Date(2025, 4, 30), false],
  ['a cleared date', null, now, false],
  ['a half-typed date', now, new Date(Number.NaN), false],
])('a typed period: %s', (_, start, end, accepted) => {
  expect(isOrderedDateRange(start, end)).toBe(accepted);
});
