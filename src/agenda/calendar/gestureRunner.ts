import { useEffect, useState } from 'react';
import { followPointer } from '../../core/page/followPointer';
import { swallowNextClick } from '../../core/page/swallowNextClick';
import type { Point } from './gridGeometry';

/** A press that moves less than this is no drag: no hand is perfectly steady. */
export const DRAG_MOVE_THRESHOLD_PX = 2;

/** Follows a finger or the mouse on a calendar from press to release. Its state is kept outside React. */
export interface Gesture {
  /** `time` in milliseconds. */
  moved(at: Point, time: number): void;
  /** Also called when the system takes the pointer away: then `isLifted` is false and `at` the last position seen. */
  released(at: Point, isLifted: boolean): void;
  /** Always called last, even without a release. */
  ended(): void;
  /** Called when another week begins to load (`isShown` is false), and again when it shows. */
  weekChanged?(isShown: boolean): void;
}

export type Press = Pick<PointerEvent, 'pointerId' | 'button' | 'isPrimary' | 'clientX' | 'clientY'>;

export const pointOf = ({ clientX, clientY }: Pick<Press, 'clientX' | 'clientY'>): Point => ({
  x: clientX,
  y: clientY,
});

/** Runs the gestures of a calendar, one at a time. */
export class GestureRunner {
  current?: Gesture;
  private stopFollowing?: () => void;

  /** Starts a gesture. Ignores a second finger and the mouse's other buttons. */
  start(press: Press, begin: (at: Point) => Gesture): void {
    if (this.current || press.button !== 0 || !press.isPrimary) return;
    let last = pointOf(press);
    this.stopFollowing = followPointer(press.pointerId, {
      moved: (event) => {
        last = pointOf(event);
        this.current?.moved(last, event.timeStamp);
      },
      ended: (lifted) => {
        const gesture = this.current;
        this.current = this.stopFollowing = undefined;
        // Gestures detect taps themselves: the browser's click would hit what they have just opened.
        if (gesture && lifted) swallowNextClick();
        gesture?.released(lifted ? pointOf(lifted) : last, lifted !== undefined);
        gesture?.ended();
      },
    });
    this.current = begin(last);
  }

  /** Replaces the gesture during a press, for example with a drag once the press has lasted long enough. */
  handOver(begin: () => Gesture): void {
    this.current?.ended();
    this.current = begin();
  }

  /** Ends the gesture without any result. */
  abort(): void {
    const gesture = this.current;
    this.current = undefined;
    this.stopFollowing?.();
    gesture?.ended();
  }
}

export function useGestureRunner(): GestureRunner {
  const [runner] = useState(() => new GestureRunner());
  useEffect(() => () => runner.abort(), [runner]);
  return runner;
}
