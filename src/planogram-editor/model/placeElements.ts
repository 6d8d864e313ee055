import { appConfig } from '../launch/editorConfig';
import { furnitureOf, massOf, shelfOf } from './findElements';
import type { Planogram } from './planogram';

export function placeMass(planogram: Planogram, uid: string, x: number, parentXAbs: number) {
  const mass = massOf(planogram, uid);
  mass.x = x;
  mass.xAbs = x + parentXAbs;
}

function placeShelf(planogram: Planogram, uid: string, x: number, parentXAbs: number) {
  const shelf = shelfOf(planogram, uid);
  shelf.x = x;
  shelf.xAbs = x + parentXAbs;
  for (const massId of shelf.massIds) placeMass(planogram, massId, massOf(planogram, massId).x, shelf.xAbs);
}

function placeFurniture(planogram: Planogram, uid: string, x: number, parentXAbs: number) {
  const furniture = furnitureOf(planogram, uid);
  furniture.x = x;
  furniture.xAbs = x + parentXAbs;
  for (const shelfId of furniture.shelfIds) {
    placeShelf(planogram, shelfId, shelfOf(planogram, shelfId).x, furniture.xAbs);
  }
}

/** Puts the gondolas in a row, one gap apart. */
export function layoutFurnitures(planogram: Planogram) {
  let { x } = planogram.background;
  for (const uid of planogram.furnitureIds) {
    placeFurniture(planogram, uid, x, planogram.background.xAbs);
    x += furnitureOf(planogram, uid).width + appConfig.planogram.furnituresSpacing;
  }
}

/** Places a gondola behind the row. The caller adds it to `furnitureIds` once it joins the row. */
export function moveFurnitureLast(planogram: Planogram, uid: string) {
  const lastUid = planogram.furnitureIds.at(-1);
  const last = lastUid === undefined ? undefined : furnitureOf(planogram, lastUid);
  const x = last ? last.x + last.width + appConfig.planogram.furnituresSpacing : 0;
  placeFurniture(planogram, uid, x, planogram.background.xAbs);
}

function placeMassVertically(planogram: Planogram, uid: string, y: number, parentYAbs: number) {
  const mass = massOf(planogram, uid);
  mass.y = y;
  mass.yAbs = y + parentYAbs;
}

/** Sets how high a shelf and its masses stand: `y` above `parentYAbs`, the top of the gondola's base. */
export function placeShelfVertically(planogram: Planogram, uid: string, y: number, parentYAbs: number) {
  const shelf = shelfOf(planogram, uid);
  shelf.y = y;
  shelf.yAbs = y + parentYAbs;
  for (const massId of shelf.massIds) placeMassVertically(planogram, massId, 0, shelf.yAbs + shelf.height);
}
