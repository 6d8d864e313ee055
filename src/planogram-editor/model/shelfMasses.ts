import { massOf, shelfOf } from './findElements';
import { placeMass } from './placeElements';
import type { Planogram, PlanogramMass } from './planogram';

/** Packs the masses side by side from the left. Widths stay, even when the row gets wider than the shelf. */
function layoutShelfMasses(planogram: Planogram, shelfUid: string) {
  const shelf = shelfOf(planogram, shelfUid);
  let x = 0;
  for (const massId of shelf.massIds) {
    const mass = massOf(planogram, massId);
    mass.yAbs = shelf.yAbs + shelf.height;
    mass.height = shelf.merchandisingHeight;
    placeMass(planogram, massId, x, shelf.xAbs);
    x += mass.width;
  }
}

export function layoutAllShelves(planogram: Planogram) {
  for (const furnitureId of planogram.furnitureIds) {
    for (const shelfId of planogram.furnitures[furnitureId]?.shelfIds ?? []) layoutShelfMasses(planogram, shelfId);
  }
}

/** Puts a mass on a shelf, where it takes all the width that is left: 0 on a full one. */
export function insertMassOnShelf(planogram: Planogram, mass: PlanogramMass, shelfUid: string, index: number) {
  const shelf = shelfOf(planogram, shelfUid);
  const masses = shelf.massIds.map((uid) => massOf(planogram, uid));
  const used = masses.reduce((sum, { width }) => sum + width, 0);
  const last = masses.at(-1);

  mass.shelfId = shelfUid;
  mass.x = masses[index]?.x ?? (last ? last.x + last.width : 0);
  mass.xAbs = shelf.xAbs + mass.x;
  mass.y = 0;
  mass.yAbs = shelf.yAbs + shelf.height;
  mass.width = Math.max(0, shelf.width - used);
  mass.height = shelf.merchandisingHeight;
  mass.depth = shelf.depth;

  shelf.massIds.splice(index, 0, mass.uid);
  for (const next of masses.slice(index)) placeMass(planogram, next.uid, next.x + mass.width, shelf.xAbs);
}

function detachMass(planogram: Planogram, mass: PlanogramMass) {
  const { massIds } = shelfOf(planogram, mass.shelfId);
  const index = massIds.indexOf(mass.uid);
  if (index >= 0) massIds.splice(index, 1);
  layoutShelfMasses(planogram, mass.shelfId);
}

interface MassMove {
  idShelf: string;
  idMass: string;
  /** Index among the shelf's other masses. */
  posOnShelf: number;
}

export function moveMass(planogram: Planogram, { idShelf, idMass, posOnShelf }: MassMove) {
  const mass = massOf(planogram, idMass);
  shelfOf(planogram, idShelf);
  detachMass(planogram, mass);
  insertMassOnShelf(planogram, mass, idShelf, posOnShelf);
}

export function deleteMass(planogram: Planogram, uid: string) {
  detachMass(planogram, massOf(planogram, uid));
  delete planogram.masses[uid];
}

/** Changes a mass's width. The masses on its right follow, also past the end of the shelf. */
export function setMassWidth(planogram: Planogram, uid: string, width: number) {
  const mass = massOf(planogram, uid);
  const shelf = shelfOf(planogram, mass.shelfId);
  mass.width = width;
  let x = mass.x + width;
  for (const nextUid of shelf.massIds.slice(shelf.massIds.indexOf(uid) + 1)) {
    placeMass(planogram, nextUid, x, shelf.xAbs);
    x += massOf(planogram, nextUid).width;
  }
}
