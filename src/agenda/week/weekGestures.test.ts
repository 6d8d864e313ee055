import { afterEach, describe, expect, test, vi } from 'vitest';
import { formatClockRange } from '../time/dayTimes';
import { clipToGrid } from './eventDrag';
import { resizedTimes } from './eventResize';
import { type SideZoneRules, sideZoneRules, sideZones } from './sideZones';
import { WeekSwipe } from './weekSwipe';

test.each([
  ['a long swipe to the left leads to the next week', -150, 20, 1000, 1],
  ['a short and quick swipe counts too', 100, 0, 100, -1],
  ['a short and slow swipe springs back', 100, 0, 330, undefined],
  ['a steep swipe scrolls the hours', 150, 190, 100, undefined],
])('%s', (_case, x, y, milliseconds, weeks) => {
  const swipe = new WeekSwipe({ x: 0, y: 0 }, 0);
  for (let step = 1; step <= 10; step++)
    swipe.moved({ x: (x * step) / 10, y: (y * step) / 10 }, (milliseconds * step) / 10);
  expect(swipe.outcome({ x, y })).toBe(weeks);
});

test.each([
  ['bottom', '03T11:00', '09:00 - 11:00'],
  ['top', '03T00:00', '00:00 - 10:00'],
  ['bottom', '03T09:00', undefined],
  ['bottom', '04T11:00', undefined],
] as const)('the %s handle of 09:00 - 10:00 at %s gives %s', (edge, moment, expected) => {
  const at = (text: string) => new Date(`2026-03-${text}`);
  const times = resizedTimes({ start: at('03T09:00'), end: at('03T10:00') }, edge, at(moment));
  expect(times && formatClockRange(times)).toBe(expected);
});

test('a dragged event shows with its shadow, but is cut off where the hours end', () => {
  const area = { left: 200, right: 1000, top: 100, bottom: 700 };
  const grid = { area, days: { ...area, left: 250 }, columns: [] };
  expect(clipToGrid(grid, { x: 240, y: 300 }, 150, 60)).toBe('inset(-200px -610px -340px 10px)');
});

describe('side zones', () => {
  afterEach(() => vi.useRealTimers());
  const days = { left: 250, right: 1000, top: 0, bottom: 0 };
  const grid = { area: { ...days, left: 200 }, days, columns: [] };

  function dragWith(rules: SideZoneRules) {
    vi.useFakeTimers();
    const changes: number[] = [];
    const zones = sideZones(rules, (weeks) => changes.push(weeks));
    /** Rests the pointer at `x`, and gives the changes of week during that time. */
    const rest = (x: number, milliseconds: number) => {
      zones.follow(x, grid);
      vi.advanceTimersByTime(milliseconds);
      return changes.splice(0);
    };
    return { zones, rest };
  }

  test('in the agenda they count once the pointer was between them, and wait for each week to show', () => {
    const { zones, rest } = dragWith(sideZoneRules.agenda);
    expect(rest(990, 2000)).toEqual([]);
    expect([...rest(600, 100), ...rest(990, 499), ...rest(970, 1000)]).toEqual([]);
    expect(rest(990, 3000)).toEqual([1]);
    zones.weekShown();
    expect(rest(990, 500)).toEqual([1]);
  });

  test('in the planning an event changes the week every 700 ms, a customer after 700 and then every 500', () => {
    expect(dragWith(sideZoneRules.planningEvent).rest(255, 2099)).toEqual([-1, -1]);
    const { rest } = dragWith(sideZoneRules.planningCustomer);
    expect(rest(100, 2000)).toEqual([]);
    expect(rest(945, 1700)).toEqual([1, 1, 1]);
  });
});
