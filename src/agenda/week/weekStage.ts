import type { VisitRecord } from '../../core/records/visit';
import type { CalendarEvent } from '../calendar/calendarEvent';
import type { GestureRunner } from '../calendar/gestureRunner';
import type { AgendaEvent } from '../events/agendaEvent';
import type { TimeRange } from '../time/dayTimes';

/** An event while it is moved or resized. */
interface EventInHand {
  /** As it was when the gesture began. */
  origin: CalendarEvent;
  /** Where it would lie if it were let go. */
  times: TimeRange;
  /** It has reached the start or the end of its day. */
  isStopped: boolean;
}

/** What the gestures have the week view draw. It changes by quarter hours and days, never by pixels. */
export interface GestureDrawing {
  /** Its handles show, and a press on it drags at once. */
  activeKey?: string;
  dragged?: EventInHand;
  resized?: EventInHand;
  /** Empty time that is being selected. */
  selection?: TimeRange;
  /** A swiped week is leaving. */
  isSliding?: boolean;
}

/** What the planning adds to the week view. */
export interface PlanningSide {
  /** The customers beside the grid. */
  column: () => HTMLElement | null;
  /** A temporary visit is held over them, or no longer. */
  setIsDropReturnTarget: (isOver: boolean) => void;
  /** A temporary visit has other times. */
  replace: (visit: VisitRecord) => void;
  /** It is given up. */
  putBack: (visit: AgendaEvent) => void;
}

/** The week view as a gesture sees it. Every answer is that of the present moment. */
export interface WeekStage {
  gestures: GestureRunner;
  /** Day headers and hours; it stays where it is. */
  frame: HTMLElement;
  /** The same, as it follows a swipe. */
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
  /** Nothing is sent for times that did not change. */
  save: (event: CalendarEvent, times: TimeRange) => void;
  remove: (event: CalendarEvent) => void;
  closePopover: () => void;
}
