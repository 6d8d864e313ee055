import { useState } from 'react';
import { useDropTarget } from '../drag/DragKit';
import { DragItemType } from '../drag/dragItems';
import { briselActions, useBriselDispatch } from '../store/briselStore';

interface FurnitureDropDividerProps {
  /** The gap's edges in the drawing, whose y grows downwards. */
  top: number;
  bottom: number;
  left: number;
  right: number;
  /** Whether a line marks the gap while a gondola is dragged over it. */
  show: boolean;
  /** The number of gondolas on the gap's left. */
  position: number;
}

/** The gap between two gondolas, where a dragged one is put down. */
export function FurnitureDropDivider({ top, bottom, left, right, show, position }: FurnitureDropDividerProps) {
  const dispatch = useBriselDispatch();
  const [isOver, setIsOver] = useState(false);
  const gapRef = useDropTarget({
    accepts: ({ type }) => type === DragItemType.FURNITURE,
    hover: (pointer) => setIsOver(pointer !== undefined),
    drop: (dragged) => {
      if (dragged.type !== DragItemType.FURNITURE) return;
      const idFurniture = dragged.item.uid;
      console.info(`drop furniture=${idFurniture} position=${position}`);
      dispatch(briselActions.moveFurniture({ idFurniture, position }));
    },
  });
  const middle = (left + right) / 2;

  return (
    <>
      <rect ref={gapRef} x={left} y={top} width={right - left} height={bottom - top} fill="transparent" />
      {show && isOver && (
        <line
          x1={middle}
          x2={middle}
          y1={top}
          y2={bottom}
          stroke="var(--action)"
          strokeWidth={4}
          vectorEffect="non-scaling-stroke"
          pointerEvents="none"
        />
      )}
    </>
  );
}
