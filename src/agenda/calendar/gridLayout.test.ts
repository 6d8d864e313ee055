import { expect, test } from 'vitest';
import { draggedInterval } from './dayGesture';
import { DAY_EDGE_SCROLL, edgeScrollSpeed, WEEK_EDGE_SCROLL } from './edgeScroll';
import { daySpan, layOutDay } from './gridLayout';

const at = (day: number, hour: number) => new Date(2026, 2, day, 0, hour * 60);
const event = (from: number, to: number) => ({ start: at(3, from), end: at(3, to) });

test('events that overlap share the width, and the others keep all of it', () => {
  const placed = layOutDay([event(12, 13), event(9.5, 10.5), event(9, 11), event(10, 11.5), event(11, 12)], at(3, 0));
  expect(placed.map(({ from, lane, lanes }) => `${from / 60}: ${lane}/${lanes}`)).toEqual([
    '9: 0/3',
    '9.5: 1/3',
    '10: 2/3',
    '11: 0/3',
    '12: 0/1',
  ]);
});

test('an event that passes midnight shows on both days, one that ends at midnight only on the first', () => {
  const events = [event(22, 25.5), event(23, 24)];
  expect(layOutDay(events, at(3, 0))[0]).toMatchObject({ from: 1320, to: 1440, isFirst: true });
  expect(layOutDay(events, at(4, 0))).toMatchObject([{ from: 0, to: 90, isFirst: false }]);
  expect(
    daySpan(
      event(-100, 30),
      [2, 3, 4, 5].map((day) => at(day, 0)),
    ),
  ).toEqual([0, 2]);
});

test.each([
  ['follows the pointer from where it was grabbed', undefined, 745, [720, 780]],
  ['cannot be moved past the end of the day', undefined, 1500, [1379, 1439]],
  ['keeps a quarter of an hour when its start is dragged down', 'top', 700, [585, 600]],
  ['keeps a quarter of an hour when its end is dragged up', 'bottom', 100, [540, 555]],
] as const)('a visit from 09:00 to 10:00 in the day calendar %s', (_case, edge, minute, [from, to]) => {
  expect(draggedInterval({ from: 540, to: 600 }, edge, 560, minute)).toEqual({ from, to });
});

test('the hours scroll faster the nearer the pointer is to their edge', () => {
  const area = { top: 100, bottom: 700, left: 0, right: 0 };
  expect([0, 140, 400, 660].map((y) => edgeScrollSpeed(y, area, WEEK_EDGE_SCROLL))).toEqual([-20, -5, 0, 5]);
  expect(edgeScrollSpeed(660, area, DAY_EDGE_SCROLL)).toBeCloseTo(7.26);
});
