import { useEffect, useLayoutEffect, useRef } from 'react';
import { briselActions, useBriselDispatch } from '../store/briselStore';
import { useDragged, useDragSession } from './DragKit';
import { type Dragged, DragItemType } from './dragItems';
import type { Point } from './dragSession';
import { FamilyDragPreview, FurnitureDragPreview, MassDragPreview } from './ElementDragPreviews';

/** Puts the centre of the preview, however large it is, on the pointer. */
const dragPreviewTransform = ({ x, y }: Point) => `translate(${x}px, ${y}px) translate(-50%, -50%)`;

function preview(dragged: Dragged, ratioMMtoPixel: number) {
  switch (dragged.type) {
    case DragItemType.FAMILY:
      return <FamilyDragPreview item={dragged.item} ratioMMtoPixel={ratioMMtoPixel} />;
    case DragItemType.MASS:
      return <MassDragPreview item={dragged.item} ratioMMtoPixel={ratioMMtoPixel} />;
    case DragItemType.FURNITURE:
      return <FurnitureDragPreview item={dragged.item} />;
    case DragItemType.SCROLL:
      return null;
  }
}

/** Shows a preview of the dragged element under the pointer, above everything, and tells the store that a drag runs. */
export function EditorDragLayer({ ratioMMtoPixel }: { ratioMMtoPixel: number }) {
  const session = useDragSession();
  const dispatch = useBriselDispatch();
  const dragged = useDragged((current) => current);
  const isDragging = dragged !== undefined;
  const box = useRef<HTMLDivElement>(null);

  useEffect(() => {
    if (!isDragging) return;
    dispatch(briselActions.setDragging(true));
    return () => {
      dispatch(briselActions.setDragging(false));
    };
  }, [isDragging, dispatch]);

  // Moves the preview without React, which need not render while only the pointer moves.
  useLayoutEffect(() => {
    const follow = () => {
      if (box.current && session.pointer) box.current.style.transform = dragPreviewTransform(session.pointer);
    };
    if (isDragging) follow();
    return isDragging ? session.subscribe(follow) : undefined;
  }, [isDragging, session]);

  if (!dragged || dragged.type === DragItemType.SCROLL) return null;
  return (
    <div style={{ position: 'fixed', inset: 0, overflow: 'hidden', pointerEvents: 'none', zIndex: 1500 }}>
      <div ref={box} style={{ position: 'absolute', top: 0, left: 0, willChange: 'transform' }}>
        {preview(dragged, ratioMMtoPixel)}
      </div>
    </div>
  );
}
