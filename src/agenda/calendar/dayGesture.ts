import { clamp, clampStartForDuration, DAY_LAST_MINUTE, MIN_EVENT_MINUTES } from '../time/dayTimes';
import type { ResizeEdge } from './EventCardFrame';
import { DAY_EDGE_SCROLL, followWithEdgeScroll } from './edgeScroll';
import type { Gesture } from './gestureRunner';
import { measureGrid, minuteAt, type Point, snapMinute } from './gridGeometry';

/** A part of one day, in minutes since midnight. */
export interface DayInterval {
  from: number;
  to: number;
}

/** The dragged visit's times for a pointer at `minute`. Without `edge` it moves, held at the minute `grabbed`. */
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
  /** The edge that is dragged to resize the visit. Without one the visit is moved. */
  edge?: ResizeEdge;
  preview: (interval?: DayInterval) => void;
  commit: (interval: DayInterval) => void;
}

/** The gesture that moves or resizes the edited visit of a day calendar. */
export function dayGesture(pressed: Point, { area, visit, edge, preview, commit }: DayGestureOptions): Gesture {
  const grabbed = minuteAt(measureGrid(area), pressed.y);
  let shown = visit;
  const place = (pointer: Point) => {
    const interval = draggedInterval(visit, edge, grabbed, minuteAt(measureGrid(area), pointer.y));
    if (interval.from === shown.from && interval.to === shown.to) return;
    shown = interval;
    preview(shown);
  };
  const following = followWithEdgeScroll(area, DAY_EDGE_SCROLL, pressed, place);
  preview(visit);

  return {
    moved: following.moved,
    released: () => shown !== visit && commit(shown),
    ended: () => {
      following.stop();
      preview();
    },
  };
}
