import { clamp, clampStartForDuration, DAY_LAST_MINUTE, MIN_EVENT_MINUTES } from '../time/dayTimes';
import type { ResizeEdge } from './EventCardFrame';
import { DAY_EDGE_SCROLL, edgeScroll } from './edgeScroll';
import { DRAG_MOVE_THRESHOLD_PX, type Gesture } from './gestureRunner';
import { distance, measureGrid, minuteAt, type Point, snapMinute } from './gridGeometry';

/** Minutes of the day. */
export interface DayInterval {
  from: number;
  to: number;
}

/** Where the visit lies with the pointer at `minute`; a move keeps the place at which it was `grabbed`. */
export function draggedInterval(
  { from, to }: DayInterval,
  edge: ResizeEdge | undefined,
  grabbed: number,
  minute: number,
): DayInterval {
  if (edge === 'top') return { from: clamp(snapMinute(minute), 0, to - MIN_EVENT_MINUTES), to };
  if (edge === 'bottom')
    return { from, to: Math.min(Math.max(snapMinute(minute), from + MIN_EVENT_MINUTES), DAY_LAST_MINUTE) };
  const length = clamp(to - from, MIN_EVENT_MINUTES, DAY_LAST_MINUTE);
  const start = clampStartForDuration(snapMinute(minute - (grabbed - from)), length);
  return { from: start, to: start + length };
}

interface DayGestureOptions {
  area: HTMLElement;
  visit: DayInterval;
  /** Without one the visit is moved. */
  edge?: ResizeEdge;
  preview: (interval?: DayInterval) => void;
  commit: (interval: DayInterval) => void;
}

/** Moves or resizes the edited visit of a day calendar, from the press on. */
export function dayGesture(pressed: Point, { area, visit, edge, preview, commit }: DayGestureOptions): Gesture {
  const grabbed = minuteAt(measureGrid(area), pressed.y);
  let pointer: Point | undefined;
  let shown = visit;
  const place = () => {
    if (!pointer) return;
    const interval = draggedInterval(visit, edge, grabbed, minuteAt(measureGrid(area), pointer.y));
    if (interval.from === shown.from && interval.to === shown.to) return;
    shown = interval;
    preview(shown);
  };
  const scrolling = edgeScroll(area, DAY_EDGE_SCROLL, place);
  preview(visit);

  return {
    moved: (at) => {
      if (!pointer && distance(at, pressed) < DRAG_MOVE_THRESHOLD_PX) return;
      pointer = at;
      scrolling.follow(at.y);
      place();
    },
    released: () => shown !== visit && commit(shown),
    ended: () => {
      scrolling.stop();
      preview();
    },
  };
}
