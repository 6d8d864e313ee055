import type { Gesture } from '../calendar/gestureRunner';
import { columnAt, measureGrid, minuteAt, type Point } from '../calendar/gridGeometry';
import {
  atMinute,
  clamp,
  DAY_LAST_MINUTE,
  DAY_SNAP_MINUTES,
  minuteOfDay,
  newSlotAt,
  type VisitSlot,
} from '../time/dayTimes';
import { addDays, isoWeekStart } from '../time/weeks';
import type { WeekStage } from './weekStage';

/** The start of the quarter hour in which a minute falls. */
const quarterOf = (minute: number) =>
  Math.floor(clamp(minute, 0, DAY_LAST_MINUTE) / DAY_SNAP_MINUTES) * DAY_SNAP_MINUTES;

/** The start of the quarter hour under a point; undefined beside the days. */
export function quarterAt(stage: WeekStage, { x, y }: Point): Date | undefined {
  const grid = measureGrid(stage.area);
  const column = columnAt(grid, x);
  return column < 0 ? undefined : atMinute(addDays(isoWeekStart(stage.week()), column), quarterOf(minuteAt(grid, y)));
}

interface SlotSelection {
  /** The quarter hour that was pressed. */
  first: Date;
  select: (slot: VisitSlot) => void;
  /** Called when a finger has rested and is lifted without selecting more. */
  tap?: () => void;
}

/** Selects empty time on one day, in quarter hours, for a new visit. */
export function slotSelection(stage: WeekStage, { first, select, tap }: SlotSelection): Gesture {
  const pressed = minuteOfDay(first);
  let reached = pressed;
  const from = () => Math.min(pressed, reached);
  const to = () => Math.min(Math.max(pressed, reached) + DAY_SNAP_MINUTES, DAY_LAST_MINUTE);
  const draw = () => stage.draw({ selection: { start: atMinute(first, from()), end: atMinute(first, to()) } });
  draw();

  return {
    moved: ({ y }) => {
      const grid = measureGrid(stage.area);
      const quarter = quarterOf(minuteAt(grid, clamp(y, grid.area.top, grid.area.bottom)));
      if (quarter === reached) return;
      reached = quarter;
      draw();
    },
    released: (_at, isLifted) => {
      if (!isLifted) return;
      if (tap && reached === pressed) tap();
      else select(newSlotAt(atMinute(first, from()), to() - from()));
    },
    ended: () => stage.draw({ selection: undefined }),
  };
}
