import { newFurnitureUid, newShelfUid } from './elementUids';
import { furnitureOf, shelfOf } from './findElements';
import { removeShelfElements } from './furnitureShelves';
import { layoutFurnitures } from './placeElements';
import type { Planogram } from './planogram';

export function setFurnitureHeight(planogram: Planogram, uid: string, height: number) {
  furnitureOf(planogram, uid).height = height;
}

/** Changes a gondola's width and moves those on its right. Masses keep their widths, even when they no longer fit. */
export function setFurnitureWidth(planogram: Planogram, uid: string, width: number) {
  const furniture = furnitureOf(planogram, uid);
  furniture.width = width;
  for (const shelfId of furniture.shelfIds) shelfOf(planogram, shelfId).width = width;
  layoutFurnitures(planogram);
}

export function setFurnitureDepth(planogram: Planogram, uid: string, depth: number) {
  const furniture = furnitureOf(planogram, uid);
  furniture.depth = depth;
  for (const shelfId of furniture.shelfIds) shelfOf(planogram, shelfId).depth = depth;
}

interface FurnitureMove {
  idFurniture: string;
  /** The index, before the move, of the gondola in front of which it is put; the number of gondolas means last. */
  position: number;
}

export function moveFurniture(planogram: Planogram, { idFurniture, position }: FurnitureMove) {
  const { furnitureIds } = planogram;
  const from = furnitureIds.indexOf(idFurniture);
  if (from < 0) return;
  const to = from < position ? position - 1 : position;
  if (to !== from) {
    furnitureIds.splice(from, 1);
    furnitureIds.splice(to, 0, idFurniture);
  }
  layoutFurnitures(planogram);
}

export function removeFurnitureElements(planogram: Planogram, uid: string) {
  for (const shelfId of furnitureOf(planogram, uid).shelfIds) removeShelfElements(planogram, shelfId);
  delete planogram.furnitures[uid];
}

export function deleteFurniture(planogram: Planogram, uid: string) {
  const index = planogram.furnitureIds.indexOf(uid);
  if (index < 0) {
    console.error(`erreur a la suppression d'un meuble, l'id du meuble ${uid} n'est pas dans le plan`);
    return;
  }
  planogram.furnitureIds.splice(index, 1);
  removeFurnitureElements(planogram, uid);
  layoutFurnitures(planogram);
}

/** Copies a gondola with its shelves, but without what stands on them. The caller must place the copy. */
export function copyFurniture(planogram: Planogram, uid: string): string {
  const source = furnitureOf(planogram, uid);
  const copyUid = newFurnitureUid();
  const shelfIds = source.shelfIds.map((shelfId) => {
    const shelfUid = newShelfUid();
    planogram.shelves[shelfUid] = {
      ...shelfOf(planogram, shelfId),
      uid: shelfUid,
      furnitureId: copyUid,
      massIds: [],
    };
    return shelfUid;
  });
  planogram.furnitures[copyUid] = { ...source, uid: copyUid, shelfIds };
  return copyUid;
}
