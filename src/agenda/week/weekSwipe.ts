import { type Box, isInside, type Point } from '../calendar/gridGeometry';

const SWIPE_DECIDE_PX = 10;
const SWIPE_COMMIT_PX = 140;
/** In pixels per millisecond. */
const SWIPE_COMMIT_VELOCITY = 0.65;
const SWIPE_RUBBER_BAND_PX = 220;
export const SWIPE_ANIMATION_MS = 220;

/** Whether a swipe may begin at this point. The grid's rim is left to scrolling and to the system's own gestures. */
export function maySwipeFrom(at: Point, { left, right, top, bottom }: Box): boolean {
  const rim = 0.2 * (bottom - top);
  return isInside(at, { left: left + 40, right: right - 40, top: top + rim, bottom: bottom - rim });
}

/** A finger on a week, which may turn out to be a swipe to the next one or the one before. */
export class WeekSwipe {
  decision: 'undecided' | 'swipe' | 'scroll' = 'undecided';
  private velocity = 0;
  private last: { x: number; time: number };

  constructor(
    private readonly pressed: Point,
    time: number,
  ) {
    this.last = { x: pressed.x, time };
  }

  /** Gives the pixels by which the week is to follow the finger. */
  moved({ x, y }: Point, time: number): number {
    this.velocity = 0.7 * this.velocity + (0.3 * (x - this.last.x)) / Math.max(1, time - this.last.time);
    this.last = { x, time };
    const across = Math.abs(x - this.pressed.x);
    const down = Math.abs(y - this.pressed.y);
    if (this.decision === 'undecided' && Math.max(across, down) >= SWIPE_DECIDE_PX) {
      this.decision = down > 1.2 * across ? 'scroll' : 'swipe';
    }
    if (this.decision !== 'swipe') return 0;
    return Math.sign(x - this.pressed.x) * SWIPE_RUBBER_BAND_PX * (1 - Math.exp(-across / SWIPE_RUBBER_BAND_PX));
  }

  /** By how many weeks the swipe moves when the finger is lifted there; nothing when the week springs back. */
  outcome({ x, y }: Point): 1 | -1 | undefined {
    const across = Math.abs(x - this.pressed.x);
    const isSideways = this.decision === 'swipe' && across > 1.1 * Math.abs(y - this.pressed.y);
    const isMeant = across >= SWIPE_COMMIT_PX || Math.abs(this.velocity) >= SWIPE_COMMIT_VELOCITY;
    if (!isSideways || !isMeant) return undefined;
    return x < this.pressed.x ? 1 : -1;
  }
}

export function shiftSideways(element: HTMLElement, pixels: number, isAnimated = false): void {
  element.style.transition = isAnimated ? `transform ${SWIPE_ANIMATION_MS}ms ease` : 'none';
  element.style.transform = pixels === 0 ? '' : `translateX(${pixels}px)`;
}
