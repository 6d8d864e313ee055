import { DRAG_MOVE_THRESHOLD_PX } from './gestureRunner';
import { type Box, distance, type Point } from './gridGeometry';

const EDGE_PX = 80;

interface EdgeScrollPace {
  /** Pixels per frame at the very edge, where the scrolling is fastest. */
  most: number;
  exponent: number;
}

export const WEEK_EDGE_SCROLL: EdgeScrollPace = { most: 20, exponent: 2 };
export const DAY_EDGE_SCROLL: EdgeScrollPace = { most: 22, exponent: 1.6 };

/** How fast to scroll for a pointer at `y`, in pixels per frame; negative means upwards. */
export function edgeScrollSpeed(y: number, { top, bottom }: Box, { most, exponent }: EdgeScrollPace): number {
  const speed = (depth: number) => most * Math.min(1, depth / EDGE_PX) ** exponent;
  if (y < top + EDGE_PX) return -speed(top + EDGE_PX - y);
  return y > bottom - EDGE_PX ? speed(y - (bottom - EDGE_PX)) : 0;
}

/** Scrolls the hours while the pointer is near their upper or lower edge, and calls `scrolled` at each step. */
export function edgeScroll(area: HTMLElement, pace: EdgeScrollPace, scrolled: () => void) {
  let speed = 0;
  let frame = 0;
  const step = () => {
    frame = requestAnimationFrame(step);
    const before = area.scrollTop;
    area.scrollTop = before + speed;
    if (area.scrollTop !== before) scrolled();
  };
  const stop = () => {
    cancelAnimationFrame(frame);
    frame = 0;
  };
  return {
    follow: (y: number) => {
      speed = edgeScrollSpeed(y, area.getBoundingClientRect(), pace);
      if (speed === 0) stop();
      else frame ||= requestAnimationFrame(step);
    },
    stop,
  };
}

/** Calls `place` at each move of a drag, and at each step of the scrolling while the pointer rests near an edge. */
export function followWithEdgeScroll(
  area: HTMLElement,
  pace: EdgeScrollPace,
  pressed: Point,
  place: (pointer: Point) => void,
) {
  let pointer: Point | undefined;
  const scrolling = edgeScroll(area, pace, () => pointer && place(pointer));
  return {
    moved: (at: Point) => {
      if (!pointer && distance(at, pressed) < DRAG_MOVE_THRESHOLD_PX) return;
      pointer = at;
      scrolling.follow(at.y);
      place(at);
    },
    stop: scrolling.stop,
  };
}
