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
/** The preview's top edge, under which the time is read, lies this far above the pointer. */
const CUSTOMER_PREVIEW_OFFSET_PX = 36;
const CARD_SIZE = { width: 160, height: 2 * CUSTOMER_PREVIEW_OFFSET_PX };

/** What a dragged customer has the screen draw. It changes by quarter hours and places, never by pixels. */
export interface CustomerDragDrawing {
  over: 'calendar' | 'list' | 'elsewhere';
  /** The preview has been over the calendar, and shows the visit from then on. */
  isSlot: boolean;
  start?: Date;
}

interface CustomerDragOptions {
  /** The list that scrolls along with a finger until that has reached the week: else a long one could not be scrolled. */
  scroller?: HTMLElement | null;
  preview: () => HTMLElement | null;
  /** Draws at once; nothing ends the drag. */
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
