import type { VisitRecord } from '../../core/records/visit';
import type { CalendarEvent } from '../calendar/calendarEvent';
import type { GestureRunner } from '../calendar/gestureRunner';
import type { AgendaEvent } from '../events/agendaEvent';
import type { TimeRange } from '../time/dayTimes';

/** An event while it is moved or resized. */
interface EventInHand {
  /** The event as it was when the gesture began. */
  origin: CalendarEvent;
  /** The times that the event would get if it were dropped now. */
  times: TimeRange;
  /** The event has reached the start or the end of its day. */
  isStopped: boolean;
}

/** What the week view shows of a gesture. Changes with quarter hours and days, not with each pixel. */
export interface GestureDrawing {
  /** The key of the selected event: its handles show, and a press on it drags at once. */
  activeKey?: string;
  dragged?: EventInHand;
  resized?: EventInHand;
  /** Empty time that is being selected. */
  selection?: TimeRange;
  /** A swipe is moving the week out of the screen. */
  isSliding?: boolean;
}

/** What the planning adds to the week view. */
export interface PlanningSide {
  /** The list of customers beside the grid. */
  column: () => HTMLElement | null;
  /** Tells whether a temporary visit is being held over the list of customers. */
  setIsDropReturnTarget: (isOver: boolean) => void;
  /** Stores a temporary visit whose times have changed. */
  replace: (visit: VisitRecord) => void;
  /** Takes a temporary visit off the week. */
  putBack: (visit: AgendaEvent) => void;
}

/** The week view as a gesture sees it. Its functions always answer with the present state. */
export interface WeekStage {
  gestures: GestureRunner;
  /** The element around day headers and hours, which stays in its place. */
  frame: HTMLElement;
  /** The element inside `frame` that moves sideways with a swipe. */
  slider: HTMLElement;
  /** The hours, which scroll. */
  area: HTMLElement;
  /** The floating copy of the dragged event. */
  overlay: () => HTMLElement | null;
  planning?: PlanningSide;
  /** A day of the week on display. */
  week: () => Date;
  draw: (change: GestureDrawing) => void;
  changeWeek: (weeks: 1 | -1) => void;
  /** Scrolls to the hour of a time in the week on display, which may still be loading. */
  showTime: (time: Date) => void;
  /** Saves an event's new times; sends nothing when they did not change. */
  save: (event: CalendarEvent, times: TimeRange) => void;
  remove: (event: CalendarEvent) => void;
  closePopover: () => void;
}
