import { useEffect, useState } from 'react';
import { followPointer } from '../../core/page/followPointer';
import { swallowNextClick } from '../../core/page/swallowNextClick';
import type { Point } from './gridGeometry';

/** Below this a press is no move, however unsteady the hand. */
export const DRAG_MOVE_THRESHOLD_PX = 2;

/** What a finger or the mouse does on a calendar between its press and its release. Its state lies outside React. */
export interface Gesture {
  /** `time` in milliseconds. */
  moved(at: Point, time: number): void;
  /** Also when the system took the pointer away: then `isLifted` is false and `at` the last position seen. */
  released(at: Point, isLifted: boolean): void;
  /** Always the last call, also without a release. */
  ended(): void;
  /** Another week is asked for, or shows now. */
  weekChanged?(isShown: boolean): void;
}

export type Press = Pick<PointerEvent, 'pointerId' | 'button' | 'isPrimary' | 'clientX' | 'clientY'>;

export const pointOf = ({ clientX, clientY }: Pick<Press, 'clientX' | 'clientY'>): Point => ({
  x: clientX,
  y: clientY,
});

/** Runs the one gesture that a calendar has at a time. */
export class GestureRunner {
  current?: Gesture;
  private stopFollowing?: () => void;

  /** A second finger and the mouse's other buttons begin nothing. */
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
        // Gestures tell a tap by themselves; the browser's click would fall on what they open.
        if (gesture && lifted) swallowNextClick();
        gesture?.released(lifted ? pointOf(lifted) : last, lifted !== undefined);
        gesture?.ended();
      },
    });
    this.current = begin(last);
  }

  /** The press turns out to be something else, such as a drag once it has lasted. */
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
