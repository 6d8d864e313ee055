import type { CalendarEvent } from '../calendar/calendarEvent';
import type { ResizeEdge } from '../calendar/EventCardFrame';
import { followWithEdgeScroll, WEEK_EDGE_SCROLL } from '../calendar/edgeScroll';
import type { Gesture } from '../calendar/gestureRunner';
import { measureGrid, type Point, pointerToWeekDate } from '../calendar/gridGeometry';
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

/** The event's times with one edge moved. Undefined on another day, or when the event would become too short. */
export function resizedTimes({ start, end }: TimeRange, edge: ResizeEdge, to?: Date): TimeRange | undefined {
  if (!to || !isSameDay(to, start)) return undefined;
  const times = edge === 'top' ? { start: to, end } : { start, end: to };
  return minutesDiff(times.end, times.start) < MIN_EVENT_MINUTES ? undefined : times;
}

/** The gesture that moves the start or the end of an event, within its day. */
export function eventResize(stage: WeekStage, event: CalendarEvent, edge: ResizeEdge, pressed: Point): Gesture {
  let shown: TimeRange = event;
  /** The times that a release would save. */
  let wanted: TimeRange | undefined;

  const target = (pointer: Point) => {
    const grid = measureGrid(stage.area);
    const { area, days } = grid;
    const within = { x: clamp(pointer.x, days.left, days.right), y: clamp(pointer.y, area.top + 1, area.bottom - 1) };
    return resizedTimes(event, edge, pointerToWeekDate(grid, within, stage.week()));
  };
  const place = (pointer: Point) => {
    const times = target(pointer);
    wanted = times;
    if (!times || isSameEventTime(times, shown)) return;
    shown = times;
    const isStopped = edge === 'top' ? minuteOfDay(times.start) === 0 : minuteOfDay(times.end) === DAY_LAST_MINUTE;
    stage.draw({ resized: { origin: event, times, isStopped } });
  };
  const following = followWithEdgeScroll(stage.area, WEEK_EDGE_SCROLL, pressed, place);
  stage.closePopover();
  stage.draw({ resized: { origin: event, times: event, isStopped: false } });

  return {
    moved: following.moved,
    released: () => stage.save(event, wanted ?? event),
    ended: () => {
      following.stop();
      stage.draw({ resized: undefined });
    },
  };
}
