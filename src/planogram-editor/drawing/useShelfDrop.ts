import { useState } from 'react';
import { useDropTarget } from '../drag/DragKit';
import { type Dragged, DragItemType } from '../drag/dragItems';
import type { Point } from '../drag/dragSession';
import { arrangeShelf, isSameArrangement, positionOnShelf } from '../drag/shelfDrop';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import {
  selectFurnitureById,
  selectShelfById,
  selectShelfFreeWidth,
  selectShelfMasses,
} from '../store/elementSelectors';
import { selectDraggingMassId } from '../store/selectors';

/**
 * Handles drops on the zone above a shelf, which place a family or move a mass.
 * @param ratioMMtoPixel absent where nothing can be dropped, as in the minimap
 */
export function useShelfDrop(shelfId: string, ratioMMtoPixel: number | undefined) {
  const dispatch = useBriselDispatch();
  const masses = useBriselSelector(selectShelfMasses(shelfId));
  const freeWidth = useBriselSelector(selectShelfFreeWidth(shelfId)) ?? 0;
  const familyTypeId = useBriselSelector(
    (state) => selectFurnitureById(selectShelfById(shelfId)(state)?.furnitureId)(state)?.familyTypeId,
  );
  const draggedUid = useBriselSelector((state) => {
    const uid = ratioMMtoPixel ? selectDraggingMassId(state) : undefined;
    return masses.some((mass) => mass.uid === uid) ? uid : undefined;
  });

  const [pointerX, setPointerX] = useState<number>();
  const arranged = (x: number | undefined) => arrangeShelf({ masses, freeWidth, draggedUid, pointerX: x });
  const arrangement = arranged(pointerX);

  const fromLeftEnd = ({ x }: Point, zone: Element) =>
    ratioMMtoPixel ? (x - zone.getBoundingClientRect().left) / ratioMMtoPixel : 0;
  const accepts = (dragged: Dragged) => {
    if (!ratioMMtoPixel) return false;
    if (dragged.type !== DragItemType.FAMILY && dragged.type !== DragItemType.MASS) return false;
    // A gondola without family type is mixed, and takes every family.
    return !familyTypeId || dragged.item.familyTypeId === familyTypeId;
  };

  const zoneRef = useDropTarget({
    accepts,
    hover: (pointer, zone) => {
      const x = pointer && fromLeftEnd(pointer, zone);
      const isEntryOrExit = (x === undefined) !== (pointerX === undefined);
      // Re-renders only for another arrangement, because most moves change nothing on the shelf.
      if (isEntryOrExit || !isSameArrangement(arranged(x), arrangement)) setPointerX(x);
    },
    drop: (dragged, pointer, zone) => {
      const posOnShelf = positionOnShelf(masses, fromLeftEnd(pointer, zone), draggedUid);
      if (dragged.type === DragItemType.FAMILY) {
        const { id } = dragged.item;
        console.info(`drop shelf=${shelfId} family=${id}`);
        dispatch(briselActions.createMass({ idShelf: shelfId, idFamily: id, posOnShelf }));
      }
      if (dragged.type === DragItemType.MASS) {
        const { uid } = dragged.item;
        console.info(`drop shelf=${shelfId} mass=${uid}`);
        dispatch(briselActions.moveMass({ idShelf: shelfId, idMass: uid, posOnShelf }));
      }
    },
  });
  return { masses, arrangement, zoneRef };
}
