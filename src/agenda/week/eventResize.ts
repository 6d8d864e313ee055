import type { CalendarEvent } from '../calendar/calendarEvent';
import type { ResizeEdge } from '../calendar/EventCardFrame';
import { edgeScroll, WEEK_EDGE_SCROLL } from '../calendar/edgeScroll';
import { DRAG_MOVE_THRESHOLD_PX, type Gesture } from '../calendar/gestureRunner';
import { distance, measureGrid, type Point, pointerToWeekDate } from '../calendar/gridGeometry';
import {
  clamp,
  DAY_LAST_MINUTE,
  isSameEventTime,
  MIN_EVENT_MINUTES,
  minuteOfDay,
  minutesDiff,
  type TimeRange,
} from '../time/dayTimes';
import { isSameDay } from '../time/weeks';
import type { WeekStage } from './weekStage';

/** Nothing on another day, or where the event would become too short. */
export function resizedTimes({ start, end }: TimeRange, edge: ResizeEdge, to?: Date): TimeRange | undefined {
  if (!to || !isSameDay(to, start)) return undefined;
  const times = edge === 'top' ? { start: to, end } : { start, end: to };
  return minutesDiff(times.end, times.start) < MIN_EVENT_MINUTES ? undefined : times;
}

/** Moves the start or the end of an event, within its day. */
export function eventResize(stage: WeekStage, event: CalendarEvent, edge: ResizeEdge, pressed: Point): Gesture {
  let pointer: Point | undefined;
  let shown: TimeRange = event;

  const target = () => {
    if (!pointer) return undefined;
    const grid = measureGrid(stage.area);
    const { area, days } = grid;
    const within = { x: clamp(pointer.x, days.left, days.right), y: clamp(pointer.y, area.top + 1, area.bottom - 1) };
    return resizedTimes(event, edge, pointerToWeekDate(grid, within, stage.week()));
  };
  const place = () => {
    const times = target();
    if (!times || isSameEventTime(times, shown)) return;
    shown = times;
    const isStopped = edge === 'top' ? minuteOfDay(times.start) === 0 : minuteOfDay(times.end) === DAY_LAST_MINUTE;
    stage.draw({ resized: { origin: event, times, isStopped } });
  };
  const scrolling = edgeScroll(stage.area, WEEK_EDGE_SCROLL, place);
  stage.closePopover();
  stage.draw({ resized: { origin: event, times: event, isStopped: false } });

  return {
    moved: (at) => {
      if (!pointer && distance(at, pressed) < DRAG_MOVE_THRESHOLD_PX) return;
      pointer = at;
      scrolling.follow(at.y);
      place();
    },
    released: () => stage.save(event, target() ?? event),
    ended: () => {
      scrolling.stop();
      stage.draw({ resized: undefined });
    },
  };
}
