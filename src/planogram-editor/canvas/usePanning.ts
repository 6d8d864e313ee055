import type { PointerEvent } from 'react';
import { useDragSession } from '../drag/DragKit';
import { DragItemType } from '../drag/dragItems';
import { briselActions, useBriselDispatch } from '../store/briselStore';
import type { ViewGeometry } from './viewGeometry';

/** Returns the handler for a press on the canvas's background: the planogram then follows the pointer. */
export function usePanning({ shownOffset, ratioMMtoPixel }: ViewGeometry, scrollTo: (offset: number) => void) {
  const session = useDragSession();
  const dispatch = useBriselDispatch();

  return (event: PointerEvent) =>
    session.press(event, {
      dragged: { type: DragItemType.SCROLL },
      started: () => dispatch(briselActions.setIsScrolling(true)),
      moved: (_pointer, travel) => scrollTo(shownOffset - travel.x / ratioMMtoPixel),
      // Resets the flag after the click that a mouse still sends, and that must find it set. A finger sends none.
      ended: () => setTimeout(() => dispatch(briselActions.setIsScrolling(false))),
    });
}
