/*
 * Drives the scroller with fake timers, so that the first delay of 500 ms and the later ones of
 * 100 ms are tested to the millisecond.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { dragAutoScroll } from './useDragAutoScroll';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('the view scrolls while a drag rests near an edge, and stands still as soon as it leaves or ends', () => {
  const doScroll = vi.fn();
  const scroll = dragAutoScroll({
    doScroll,
    scrollStep: 250,
    leftThreshold: 100,
    rightThreshold: 900,
    bottomThreshold: 500,
  });
  const restAt = (x: number, y: number, milliseconds: number) => {
    doScroll.mockClear();
    scroll.moved({ x, y });
    vi.advanceTimersByTime(milliseconds);
    return doScroll.mock.calls.flat();
  };

  expect(restAt(950, 300, 499)).toEqual([]);
  // Moving within the edge zone does not restart the wait: 499 ms have passed already, so steps
  // fall after 1, 101 and 201 ms.
  expect(restAt(940, 300, 201)).toEqual([250, 250, 250]);
  expect(restAt(500, 300, 1000)).toEqual([]);
  expect(restAt(50, 300, 600)).toEqual([-250, -250]);
  expect(restAt(50, 550, 1000)).toEqual([]);

  // Two steps fall at 500 and 600 ms; the second after `stop` must add none.
  restAt(50, 300, 600);
  scroll.stop();
  vi.advanceTimersByTime(1000);
  expect(doScroll).toHaveBeenCalledTimes(2);
});
