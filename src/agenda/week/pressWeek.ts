import type { PointerEvent } from 'react';
import type { CalendarEvent } from '../calendar/calendarEvent';
import { pressedEdge } from '../calendar/EventCardFrame';
import type { Gesture } from '../calendar/gestureRunner';
import type { Point } from '../calendar/gridGeometry';
import { newSlotAt, type VisitSlot } from '../time/dayTimes';
import { EventDragSession } from './eventDrag';
import { eventResize } from './eventResize';
import { gridPress, type PressMeaning } from './gridPress';
import { quarterAt, slotSelection } from './slotSelection';
import type { WeekStage } from './weekStage';

const LONG_PRESS_MS = 500;
const LONG_PRESS_TOLERANCE_PX = 8;
const SLOT_PRESS_MS = 250;
const POINTER_MOVED_PX = 6;

/** The state of the week view at the moment of a press. */
interface WeekAtPress {
  events: readonly CalendarEvent[];
  activeKey?: string;
  hasPopover: boolean;
  openPopover: (event: CalendarEvent, card: HTMLElement) => void;
  /** Without it empty time cannot be chosen. */
  onCreateVisit?: (slot: VisitSlot) => void;
}

export const cardOf = (target: EventTarget | null) =>
  target instanceof Element ? target.closest<HTMLElement>('[data-event]') : null;

function emptyTimeMeaning(stage: WeekStage, press: PointerEvent, at: Point, week: WeekAtPress): PressMeaning {
  const { onCreateVisit: select } = week;
  const first = press.target instanceof Node && stage.area.contains(press.target) ? quarterAt(stage, at) : undefined;
  const tolerance = POINTER_MOVED_PX;
  if (!select || !first) return { tolerance };
  // A tap that deselects an event or closes a pop-up does nothing else.
  const tap = () => week.activeKey === undefined && !week.hasPopover && select(newSlotAt(first));
  if (press.pointerType === 'mouse') return { tolerance, tap, stray: () => slotSelection(stage, { first, select }) };
  return {
    tolerance,
    tap,
    hold: { milliseconds: SLOT_PRESS_MS, begin: () => slotSelection(stage, { first, select, tap }) },
  };
}

/** Starts the gesture for a press on the week, depending on what lies under the pointer. */
export function pressWeek(stage: WeekStage, press: PointerEvent, at: Point, week: WeekAtPress): Gesture {
  const card = cardOf(press.target);
  const event = card && week.events.find(({ key }) => key === card.dataset.event);
  if (!card || !event) return gridPress(stage, at, press, emptyTimeMeaning(stage, press, at, week));

  const edge = pressedEdge(press.target);
  if (edge) return eventResize(stage, event, edge, at);
  const drag = card.dataset.movable === 'true' ? () => new EventDragSession(stage, event, card, at) : undefined;
  if (drag && event.key === week.activeKey) return drag();
  return gridPress(stage, at, press, {
    tolerance: LONG_PRESS_TOLERANCE_PX,
    tap: () => week.openPopover(event, card),
    hold: drag && { milliseconds: LONG_PRESS_MS, begin: drag },
  });
}
