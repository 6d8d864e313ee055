import type { PointerEvent } from 'react';
import { useDragSession } from '../drag/DragKit';
import { DragItemType } from '../drag/dragItems';
import { briselActions, useBriselDispatch } from '../store/briselStore';
import type { ViewGeometry } from './viewGeometry';

/** Gives what the view runs when its background is pressed: the planogram follows the pointer. */
export function usePanning({ shownOffset, ratioMMtoPixel }: ViewGeometry, scrollTo: (offset: number) => void) {
  const session = useDragSession();
  const dispatch = useBriselDispatch();

  return (event: PointerEvent) =>
    session.press(event, {
      dragged: { type: DragItemType.SCROLL },
      started: () => dispatch(briselActions.setIsScrolling(true)),
      moved: (_pointer, travel) => scrollTo(shownOffset - travel.x / ratioMMtoPixel),
      // A mouse still sends its click, which must find the flag; a finger sends none.
      ended: () => setTimeout(() => dispatch(briselActions.setIsScrolling(false))),
    });
}
