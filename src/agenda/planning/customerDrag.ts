import { edgeScroll, WEEK_EDGE_SCROLL } from '../calendar/edgeScroll';
import type { Gesture } from '../calendar/gestureRunner';
import {
  distance,
  type GridGeometry,
  isInside,
  measureGrid,
  type Point,
  pointerToWeekDate,
} from '../calendar/gridGeometry';
import { clamp } from '../time/dayTimes';
import { clipToGrid } from '../week/eventDrag';
import { sideZoneRules, sideZones } from '../week/sideZones';
import type { WeekStage } from '../week/weekStage';

const CUSTOMER_DRAG_START_PX = 8;
/** How far above the pointer the top edge of the preview lies. The visit starts at the time under that edge. */
const CUSTOMER_PREVIEW_OFFSET_PX = 36;
const CARD_SIZE = { width: 160, height: 2 * CUSTOMER_PREVIEW_OFFSET_PX };

/** The state that renders a dragged customer. Changes with the quarter hour and the place, not with each pixel. */
export interface CustomerDragDrawing {
  over: 'calendar' | 'list' | 'elsewhere';
  /** Shows the preview as a visit, from the first time that it is over the calendar. */
  isSlot: boolean;
  start?: Date;
}

interface CustomerDragOptions {
  /**
   * The list of customers, which a finger scrolls until it reaches the week: a long list could not scroll otherwise.
   */
  scroller?: HTMLElement | null;
  preview: () => HTMLElement | null;
  /** Renders the drag at once; without a drawing, the drag has ended. */
  draw: (drawing?: CustomerDragDrawing) => void;
  drop: (start: Date) => void;
}

/** Carries a customer from the planning's list onto the week. */
export function customerDrag(stage: WeekStage, pressed: Point, options: CustomerDragOptions): Gesture {
  const { scroller, preview, draw, drop } = options;
  const scrollTop = scroller?.scrollTop ?? 0;
  let pointer = pressed;
  let shown: CustomerDragDrawing | undefined;
  let isSettling = false;

  const isOverCalendar = () => isInside(pointer, stage.frame.getBoundingClientRect());
  const startAt = (grid: GridGeometry) => {
    const y = clamp(pointer.y - CUSTOMER_PREVIEW_OFFSET_PX, grid.area.top + 1, grid.area.bottom - 1);
    return isOverCalendar() ? pointerToWeekDate(grid, { x: pointer.x, y }, stage.week()) : undefined;
  };

  const movePreview = (grid: GridGeometry, isSlot: boolean) => {
    const { area, days, columns } = grid;
    const { width, height } = isSlot
      ? { width: (days.right - days.left) / columns.length, height: (days.bottom - days.top) / 24 }
      : CARD_SIZE;
    const top = clamp(pointer.y - CUSTOMER_PREVIEW_OFFSET_PX, area.top, area.bottom - CARD_SIZE.height);
    const corner = { x: pointer.x - width / 2, y: top };
    Object.assign(preview()?.style ?? {}, {
      width: `${width}px`,
      height: `${height}px`,
      translate: `${corner.x}px ${corner.y}px`,
      clipPath: clipToGrid(grid, corner, width, height),
    });
  };

  const place = () => {
    const grid = measureGrid(stage.area);
    const list = stage.planning?.column()?.getBoundingClientRect();
    const over = isOverCalendar() ? 'calendar' : list && isInside(pointer, list) ? 'list' : 'elsewhere';
    const start = startAt(grid) ?? shown?.start;
    if (over !== shown?.over || start?.getTime() !== shown.start?.getTime()) {
      shown = { over, start, isSlot: over === 'calendar' || Boolean(shown?.isSlot) };
      draw(shown);
    }
    movePreview(grid, shown.isSlot);
  };

  const scrolling = edgeScroll(stage.area, WEEK_EDGE_SCROLL, place);
  const zones = sideZones(sideZoneRules.planningCustomer, stage.changeWeek);

  return {
    moved: (at) => {
      if (!shown && distance(at, pressed) < CUSTOMER_DRAG_START_PX) return;
      pointer = at;
      if (isOverCalendar()) scrolling.follow(at.y);
      else scrolling.stop();
      zones.follow(at.x, measureGrid(stage.area));
      place();
      if (scroller && !shown?.isSlot) scroller.scrollTop = scrollTop - (at.y - pressed.y);
    },
    released: () => {
      const start = shown && startAt(measureGrid(stage.area));
      if (!start) return;
      isSettling = true;
      drop(start);
    },
    ended: () => {
      scrolling.stop();
      zones.stop();
      if (shown && !isSettling) draw();
    },
  };
}
