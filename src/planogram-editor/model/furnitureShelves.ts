import { newShelfUid } from './elementUids';
import { furnitureOf, massOf, shelfOf } from './findElements';
import { placeShelfVertically } from './placeElements';
import type { Planogram } from './planogram';

function setMassHeight(planogram: Planogram, uid: string, height: number) {
  massOf(planogram, uid).height = height;
}

function setShelfMerchandisingHeight(planogram: Planogram, uid: string, height: number) {
  const shelf = shelfOf(planogram, uid);
  shelf.merchandisingHeight = height;
  for (const massId of shelf.massIds) setMassHeight(planogram, massId, height);
}

/** Sets the distance between shelves: the bottom one stands on the base, each next one `spacing` higher. */
export function applyShelvesSpacing(planogram: Planogram, furnitureUid: string, spacing: number) {
  const furniture = furnitureOf(planogram, furnitureUid);
  const baseTop = furniture.yAbs + furniture.baseHeight;
  furniture.shelvesSpacing = spacing;
  furniture.shelfIds.forEach((shelfId, index) => {
    placeShelfVertically(planogram, shelfId, (furniture.shelfIds.length - index - 1) * spacing, baseTop);
    // Never negative: boards that touch or overlap leave a height of 0.
    setShelfMerchandisingHeight(planogram, shelfId, Math.max(0, spacing - shelfOf(planogram, shelfId).height));
  });
}

/** Spreads the shelves evenly over the height above the base. */
export function adjustFurnitureShelvesSpacing(planogram: Planogram, furnitureUid: string) {
  const { height, baseHeight, shelfIds } = furnitureOf(planogram, furnitureUid);
  applyShelvesSpacing(planogram, furnitureUid, (height - baseHeight) / shelfIds.length);
}

export function setFurnitureBaseHeight(planogram: Planogram, furnitureUid: string, height: number) {
  const furniture = furnitureOf(planogram, furnitureUid);
  furniture.baseHeight = height;
  for (const shelfId of furniture.shelfIds) {
    placeShelfVertically(planogram, shelfId, shelfOf(planogram, shelfId).y, furniture.yAbs + height);
  }
}

export function removeShelfElements(planogram: Planogram, shelfUid: string) {
  for (const massId of shelfOf(planogram, shelfUid).massIds) delete planogram.masses[massId];
  delete planogram.shelves[shelfUid];
}

/** Adds or removes shelves at the top; none of the others moves. */
export function setFurnitureShelvesCount(planogram: Planogram, furnitureUid: string, count: number) {
  const furniture = furnitureOf(planogram, furnitureUid);
  if (count <= 0) throw new Error("can't remove all shelves in furniture");

  const surplus = furniture.shelfIds.length - count;
  if (surplus > 0) {
    for (const shelfId of furniture.shelfIds.splice(0, surplus)) removeShelfElements(planogram, shelfId);
  }
  while (furniture.shelfIds.length < count) addShelfOnTop(planogram, furnitureUid);
}

function addShelfOnTop(planogram: Planogram, furnitureUid: string) {
  const { shelfIds, shelvesSpacing } = furnitureOf(planogram, furnitureUid);
  const topId = shelfIds[0];
  if (topId === undefined) throw new Error("can't duplicate shelf : no shelf in furniture");

  const top = shelfOf(planogram, topId);
  const uid = newShelfUid();
  planogram.shelves[uid] = {
    ...top,
    uid,
    y: top.y + shelvesSpacing,
    yAbs: top.yAbs + shelvesSpacing,
    massIds: [],
  };
  shelfIds.unshift(uid);
}
