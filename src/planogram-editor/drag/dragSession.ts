import { flushSync } from 'react-dom';
import { followPointer } from '../../core/page/followPointer';
import { swallowNextClick } from '../../core/page/swallowNextClick';
import { type Dragged, DragItemType } from './dragItems';

/** Pixels in the window. */
export interface Point {
  x: number;
  y: number;
}

interface DragSource {
  dragged: Dragged;
  started?: () => void;
  /** Every pointer update, the first one included; `travel` counts from the press. */
  moved?: (pointer: Point, travel: Point) => void;
  /** Always the last call, also when nothing was dropped. */
  ended?: () => void;
}

export interface DropTarget {
  accepts: (dragged: Dragged) => boolean;
  /** Every pointer update over the target; without pointer when it left. */
  hover: (pointer: Point | undefined, element: Element) => void;
  drop: (dragged: Dragged, pointer: Point, element: Element) => void;
}

/** Below this many pixels a press is a click, however unsteady the hand. */
const CLICK_TOLERANCE = 5;

/** The one drag that can run at a time, with the places where it may end. */
export class DragSession {
  private readonly targets = new Map<Element, () => DropTarget>();
  private readonly listeners = new Set<() => void>();
  private cancelPress?: () => void;
  private over?: Element;
  private current?: { dragged: Dragged; pointer: Point };

  get dragged() {
    return this.current?.dragged;
  }

  get pointer() {
    return this.current?.pointer;
  }

  /** Calls back on every change, pointer updates included. */
  subscribe = (listener: () => void) => {
    this.listeners.add(listener);
    return () => {
      this.listeners.delete(listener);
    };
  };

  addTarget(element: Element, target: () => DropTarget) {
    this.targets.set(element, target);
    return () => {
      this.targets.delete(element);
      if (this.over === element) this.over = undefined;
    };
  }

  /** To be called when something that can be dragged is pressed: of nested ones, the innermost calls first. */
  press({ pointerId, button, clientX, clientY }: PressEvent, source: DragSource) {
    if (this.cancelPress || button !== 0) return;
    this.cancelPress = followPointer(pointerId, {
      moved: (event) => {
        const travel = { x: event.clientX - clientX, y: event.clientY - clientY };
        if (!this.current && Math.hypot(travel.x, travel.y) < CLICK_TOLERANCE) return;
        // Else React draws after the browser did, and each move costs two pictures.
        flushSync(() => this.move(source, { x: event.clientX, y: event.clientY }, travel));
      },
      ended: (released) => {
        this.cancelPress = undefined;
        if (this.current) this.end(source, released);
      },
    });
  }

  cancel() {
    this.cancelPress?.();
  }

  /** Finds the target again: it changes under a resting pointer when the view scrolls. */
  refresh() {
    if (!this.current) return;
    const { dragged, pointer } = this.current;
    const element = this.targetUnder(dragged, pointer);
    if (element !== this.over) this.leaveTarget();
    this.over = element;
    if (element) this.targets.get(element)?.().hover(pointer, element);
    this.notify();
  }

  private move(source: DragSource, pointer: Point, travel: Point) {
    if (!this.current) source.started?.();
    this.current = { dragged: source.dragged, pointer };
    source.moved?.(pointer, travel);
    this.refresh();
  }

  private end(source: DragSource, released?: PointerEvent) {
    const { dragged } = source;
    const pointer = released && { x: released.clientX, y: released.clientY };
    const element = pointer && this.targetUnder(dragged, pointer);
    this.leaveTarget();
    this.current = undefined;
    try {
      if (released && dragged.type !== DragItemType.SCROLL) swallowNextClick();
      if (element) this.targets.get(element)?.().drop(dragged, pointer, element);
    } finally {
      source.ended?.();
      this.notify();
    }
  }

  private leaveTarget() {
    if (this.over) this.targets.get(this.over)?.().hover(undefined, this.over);
    this.over = undefined;
  }

  /** Whatever lies above the target: masses cover the shelf that takes them. */
  private targetUnder(dragged: Dragged, { x, y }: Point) {
    if (dragged.type === DragItemType.SCROLL) return undefined;
    return document.elementsFromPoint(x, y).find((element) => this.targets.get(element)?.().accepts(dragged));
  }

  private notify() {
    for (const listener of this.listeners) listener();
  }
}

type PressEvent = Pick<PointerEvent, 'pointerId' | 'button' | 'clientX' | 'clientY'>;
