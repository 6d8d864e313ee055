export const DragItemType = { FAMILY: 'family', FURNITURE: 'furniture', MASS: 'mass', SCROLL: 'scroll' } as const;

export interface FamilyDragItem {
  /** Id, not code, of the catalogue's family. */
  id: string;
  /** Code of its level-1 family. */
  familyTypeId: string;
}

export interface MassDragItem {
  uid: string;
  /** The mass's family code. */
  familyId: string;
  familyTypeId?: string;
}

export interface FurnitureDragItem {
  uid: string;
}

/** A family, mass or gondola on its way to a new place. */
export type DraggedElement =
  | { type: typeof DragItemType.FAMILY; item: FamilyDragItem }
  | { type: typeof DragItemType.MASS; item: MassDragItem }
  | { type: typeof DragItemType.FURNITURE; item: FurnitureDragItem };

export type Dragged = DraggedElement | { type: typeof DragItemType.SCROLL };
