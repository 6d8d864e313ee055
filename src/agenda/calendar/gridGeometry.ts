import { atMinute, clamp, DAY_LAST_MINUTE, DAY_MINUTES, DAY_SNAP_MINUTES, roundToStep } from '../time/dayTimes';
import { addDays, isoWeekStart } from '../time/weeks';

/** Pixels in the window. */
export interface Point {
  x: number;
  y: number;
}

export type Box = Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>;

/** Where a time grid lies in the window at this moment. */
export interface GridGeometry {
  /** What shows of the hours, with their gutter. */
  area: Box;
  /** Each day from 00:00 to 24:00, whether it shows or is scrolled away. */
  columns: Box[];
  /** All days together. */
  days: Box;
}

/** `area` is the scrolling element of a `TimeGrid`. */
export function measureGrid(area: HTMLElement): GridGeometry {
  const columns = [...area.querySelectorAll('[data-day]')].map((column) => column.getBoundingClientRect());
  const shown = area.getBoundingClientRect();
  const { left, top, bottom } = columns[0] ?? shown;
  return { area: shown, columns, days: { left, top, bottom, right: (columns.at(-1) ?? shown).right } };
}

export const isInside = ({ x, y }: Point, box: Box) =>
  x >= box.left && x <= box.right && y >= box.top && y <= box.bottom;

export const distance = (one: Point, other: Point) => Math.hypot(one.x - other.x, one.y - other.y);

/** The place of the day under `x`, or -1. The line between two days belongs to the left one. */
export const columnAt = ({ columns }: GridGeometry, x: number) =>
  columns.findIndex(({ left, right }) => x >= left && x <= right);

/** Exact, and beyond the day where `y` is. */
export const minuteAt = ({ days }: GridGeometry, y: number) =>
  ((y - days.top) / (days.bottom - days.top)) * DAY_MINUTES;

/** The nearest quarter hour of the day; 23:59 stands for its end. */
export const snapMinute = (minute: number) => clamp(roundToStep(minute, DAY_SNAP_MINUTES), 0, DAY_LAST_MINUTE);

/** The day and the quarter hour under a point, in the week that holds `week`. */
export function pointerToWeekDate(grid: GridGeometry, { x, y }: Point, week: Date): Date | undefined {
  const column = columnAt(grid, x);
  return column < 0 ? undefined : atMinute(addDays(isoWeekStart(week), column), snapMinute(minuteAt(grid, y)));
}

export function scrollToMinute(area: HTMLElement, minute: number): void {
  area.scrollTop = (Math.max(0, minute) / DAY_MINUTES) * area.scrollHeight;
}
