import { useMemo } from 'react';
import type { Point } from './dragSession';

/** How a drag scrolls the view. Thresholds are pixels in the window. */
export interface ScrollDriver {
  /** Scrolls by a distance in millimetres, negative to the left. */
  doScroll: (distance: number) => void;
  scrollStep: number;
  leftThreshold: number;
  rightThreshold: number;
  bottomThreshold: number;
}

const FIRST_SCROLL_MS = 500;
const NEXT_SCROLL_MS = 100;

function stepAt({ x, y }: Point, { scrollStep, leftThreshold, rightThreshold, bottomThreshold }: ScrollDriver) {
  if (y >= bottomThreshold) return 0;
  if (x < leftThreshold) return -scrollStep;
  return x > rightThreshold ? scrollStep : 0;
}

export function dragAutoScroll(driver: ScrollDriver | undefined) {
  let timer: ReturnType<typeof setTimeout> | undefined;

  const scrollAfter = (delay: number, step: number) => {
    timer = setTimeout(() => {
      driver?.doScroll(step);
      scrollAfter(NEXT_SCROLL_MS, step);
    }, delay);
  };
  const stop = () => {
    clearTimeout(timer);
    timer = undefined;
  };
  const moved = (pointer: Point) => {
    const step = driver ? stepAt(pointer, driver) : 0;
    if (step === 0) stop();
    else if (timer === undefined) scrollAfter(FIRST_SCROLL_MS, step);
  };
  return { moved, stop };
}

/** Scrolls the view while a drag stays near its left or right edge. */
export const useDragAutoScroll = (driver: ScrollDriver | undefined) => useMemo(() => dragAutoScroll(driver), [driver]);
