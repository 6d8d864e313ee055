import { flushSync } from 'react-dom';
import { followPointer } from '../../core/page/followPointer';
import { swallowNextClick } from '../../core/page/swallowNextClick';
import { type Dragged, DragItemType } from './dragItems';

/** A position in the window, in pixels. */
export interface Point {
  x: number;
  y: number;
}

interface DragSource {
  dragged: Dragged;
  started?: () => void;
  /** Called at every pointer update of the drag, also the first; `travel` is the way from the press. */
  moved?: (pointer: Point, travel: Point) => void;
  /** Called last, also when nothing was dropped. */
  ended?: () => void;
}

export interface DropTarget {
  accepts: (dragged: Dragged) => boolean;
  /** Called at every pointer update over the target, and without `pointer` when the drag has left it. */
  hover: (pointer: Point | undefined, element: Element) => void;
  drop: (dragged: Dragged, pointer: Point, element: Element) => void;
}

/** Pixels that the pointer may move during a click: a hand may be unsteady. More is a drag. */
const CLICK_TOLERANCE = 5;

/** Runs one drag at a time, and knows the targets on which it may be dropped. */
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

  /** Calls `listener` on every change, pointer updates included. */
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

  /** Call it when a draggable element is pressed. Of nested elements the innermost calls first, and is dragged. */
  press({ pointerId, button, clientX, clientY }: PressEvent, source: DragSource) {
    if (this.cancelPress || button !== 0) return;
    this.cancelPress = followPointer(pointerId, {
      moved: (event) => {
        const travel = { x: event.clientX - clientX, y: event.clientY - clientY };
        if (!this.current && Math.hypot(travel.x, travel.y) < CLICK_TOLERANCE) return;
        // Renders at once: otherwise React renders after the browser has painted, and each move is painted twice.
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

  /** Finds the drop target again: another one may lie under a resting pointer after the view has scrolled. */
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

  /** Finds the drop target under the pointer, even if covered: masses cover the shelf that takes them. */
  private targetUnder(dragged: Dragged, { x, y }: Point) {
    if (dragged.type === DragItemType.SCROLL) return undefined;
    return document.elementsFromPoint(x, y).find((element) => this.targets.get(element)?.().accepts(dragged));
  }

  private notify() {
    for (const listener of this.listeners) listener();
  }
}

type PressEvent = Pick<PointerEvent, 'pointerId' | 'button' | 'clientX' | 'clientY'>;
