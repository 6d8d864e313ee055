import { useState } from 'react';
import { useDropTarget } from '../drag/DragKit';
import { DragItemType } from '../drag/dragItems';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import { selectModeEdit, selectPlanogramEditable } from '../store/selectors';
import { TrashIcon } from './TrashIcon';

const GLOW = '#F49BA1';

/** Deletes the mass or gondola that is dropped on it. */
export function TrashDropZone() {
  const dispatch = useBriselDispatch();
  const isEditable = useBriselSelector(selectPlanogramEditable);
  const modeEdit = useBriselSelector(selectModeEdit);
  const [isOver, setIsOver] = useState(false);
  const boxRef = useDropTarget({
    accepts: ({ type }) => type === DragItemType.MASS || type === DragItemType.FURNITURE,
    hover: (pointer) => setIsOver(pointer !== undefined),
    drop: (dragged) => {
      if (dragged.type === DragItemType.MASS) {
        console.info(`drop delete mass=${dragged.item.uid}`);
        dispatch(briselActions.deleteMass(dragged.item.uid));
      }
      if (dragged.type === DragItemType.FURNITURE) {
        console.info(`drop delete furniture=${dragged.item.uid}`);
        dispatch(briselActions.deleteFurniture(dragged.item.uid));
      }
    },
  });

  return (
    <div
      ref={boxRef}
      style={{
        flex: 'none',
        display: 'flex',
        justifyContent: 'center',
        width: '5rem',
        margin: 4,
        borderRadius: 8,
        outline: isOver ? `2px dashed ${GLOW}` : undefined,
        background: isOver ? `radial-gradient(${GLOW}, transparent 70%)` : undefined,
      }}
    >
      <div
        style={{
          display: 'flex',
          justifyContent: 'center',
          width: 56,
          height: 80,
          borderRadius: '50%',
          visibility: isEditable ? undefined : 'hidden',
        }}
      >
        <TrashIcon color={modeEdit ? 'black' : 'rgb(83 83 83)'} trashOpen={isOver} />
      </div>
    </div>
  );
}
