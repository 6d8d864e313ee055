import type { Gesture } from '../calendar/gestureRunner';
import { distance, type Point } from '../calendar/gridGeometry';
import type { WeekStage } from './weekStage';
import { maySwipeFrom, SWIPE_ANIMATION_MS, shiftSideways, WeekSwipe } from './weekSwipe';

const SWIPE_WEEK_CHANGE_MS = 120;

/** What a press may turn into, apart from a scroll or a swipe. */
export interface PressMeaning {
  /** The pixels that the pointer may move before the press is neither a tap nor a hold. */
  tolerance: number;
  tap?: () => void;
  /** The gesture that takes over when the pointer has rested that long. */
  hold?: { milliseconds: number; begin: () => Gesture };
  /** The gesture that takes over when the pointer has moved further than `tolerance`. */
  stray?: () => Gesture;
}

function slideToWeek(stage: WeekStage, weeks: 1 | -1) {
  shiftSideways(stage.slider, -weeks * window.innerWidth, true);
  stage.draw({ isSliding: true });
  setTimeout(() => {
    if (!stage.frame.isConnected) return;
    stage.changeWeek(weeks);
    shiftSideways(stage.slider, 0, true);
    setTimeout(() => stage.draw({ isSliding: false }), SWIPE_ANIMATION_MS);
  }, SWIPE_WEEK_CHANGE_MS);
}

/**
 * The first gesture of a press on the week, until it is clear what the press means. Also scrolls the hours and swipes
 * the week under a finger: the browser may not scroll here, or it would take the finger away from a drag.
 */
export function gridPress(
  stage: WeekStage,
  pressed: Point,
  press: Pick<PointerEvent, 'pointerType' | 'timeStamp'>,
  meaning: PressMeaning,
): Gesture {
  const { tolerance, tap, hold, stray } = meaning;
  const isFinger = press.pointerType !== 'mouse';
  const scrolls = isFinger || stage.planning !== undefined;
  const scrollTop = stage.area.scrollTop;
  const maySwipe = isFinger && maySwipeFrom(pressed, stage.frame.getBoundingClientRect());
  const swipe = maySwipe ? new WeekSwipe(pressed, press.timeStamp) : undefined;
  const timer = hold && setTimeout(() => stage.gestures.handOver(hold.begin), hold.milliseconds);
  let hasStrayed = false;
  let weeks: 1 | -1 | undefined;

  return {
    moved: (at, time) => {
      hasStrayed ||= distance(at, pressed) > tolerance;
      if (hasStrayed) clearTimeout(timer);
      if (hasStrayed && stray) {
        stage.gestures.handOver(stray);
        return stage.gestures.current?.moved(at, time);
      }
      const shift = swipe?.moved(at, time) ?? 0;
      if (swipe?.decision === 'swipe') shiftSideways(stage.slider, shift);
      else if (scrolls && hasStrayed) stage.area.scrollTop = scrollTop - (at.y - pressed.y);
    },
    released: (at, isLifted) => {
      if (!isLifted) return;
      if (hasStrayed) weeks = swipe?.outcome(at);
      else tap?.();
    },
    ended: () => {
      clearTimeout(timer);
      if (weeks) slideToWeek(stage, weeks);
      else if (swipe?.decision === 'swipe') shiftSideways(stage.slider, 0, true);
    },
  };
}
