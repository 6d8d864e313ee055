import type { PointerEvent } from 'react';
import { briselActions, useBriselDispatch } from '../store/briselStore';
import { useDragSession } from './DragKit';
import { type DraggedElement, DragItemType } from './dragItems';
import { type ScrollDriver, useDragAutoScroll } from './useDragAutoScroll';

/**
 * Returns the function to call when a family, mass or gondola is pressed. Outside the drawing, the pressed element
 * needs the style `touchAction: 'none'`: otherwise a finger scrolls the page.
 */
export function useElementDrag(scrollDriver: ScrollDriver | undefined) {
  const session = useDragSession();
  const dispatch = useBriselDispatch();
  const autoScroll = useDragAutoScroll(scrollDriver);

  return (event: PointerEvent, dragged: DraggedElement) => {
    const isMass = dragged.type === DragItemType.MASS;
    session.press(event, {
      dragged,
      started: () => {
        dispatch(briselActions.setIsMovingElement(true));
        if (isMass) dispatch(briselActions.setDraggingMassId(dragged.item.uid));
      },
      moved: autoScroll.moved,
      ended: () => {
        autoScroll.stop();
        dispatch(briselActions.setIsMovingElement(false));
        if (isMass) dispatch(briselActions.setDraggingMassId(undefined));
      },
    });
  };
}
