import { atMinute, clamp, DAY_LAST_MINUTE, DAY_MINUTES, DAY_SNAP_MINUTES, roundToStep } from '../time/dayTimes';
import { addDays, isoWeekStart } from '../time/weeks';

/** A position in the window, in pixels. */
export interface Point {
  x: number;
  y: number;
}

export type Box = Pick<DOMRect, 'left' | 'right' | 'top' | 'bottom'>;

/** Where a time grid lies in the window at this moment. */
export interface GridGeometry {
  /** The visible part of the hours, with the gutter on their left. */
  area: Box;
  /** Each day from 00:00 to 24:00, including what is scrolled out of view. */
  columns: Box[];
  /** The box around all days. */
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

/** The index of the day under `x`, or -1. The line between two days belongs to the left one. */
export const columnAt = ({ columns }: GridGeometry, x: number) =>
  columns.findIndex(({ left, right }) => x >= left && x <= right);

/** The minute of the day at `y`, not rounded. Lies outside 0 to 1440 when `y` is above or below the day. */
export const minuteAt = ({ days }: GridGeometry, y: number) =>
  ((y - days.top) / (days.bottom - days.top)) * DAY_MINUTES;

/** Rounds to the nearest quarter hour of the day; its end becomes 23:59. */
export const snapMinute = (minute: number) => clamp(roundToStep(minute, DAY_SNAP_MINUTES), 0, DAY_LAST_MINUTE);

/** The day and the quarter hour under a point, in the week that holds `week`. */
export function pointerToWeekDate(grid: GridGeometry, { x, y }: Point, week: Date): Date | undefined {
  const column = columnAt(grid, x);
  return column < 0 ? undefined : atMinute(addDays(isoWeekStart(week), column), snapMinute(minuteAt(grid, y)));
}

export function scrollToMinute(area: HTMLElement, minute: number): void {
  area.scrollTop = (Math.max(0, minute) / DAY_MINUTES) * area.scrollHeight;
}
