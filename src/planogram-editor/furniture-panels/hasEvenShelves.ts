import type { PlanogramFurniture } from '../model/planogram';

const roundToTenMm = (millimetres: number) => Math.round(millimetres / 10) * 10;

/** Whether the shelves share the gondola's height evenly, exactly or in whole centimetres. One shelf always does. */
export function hasEvenShelves({ height, baseHeight, shelfIds, shelvesSpacing }: PlanogramFurniture): boolean {
  const even = (height - baseHeight) / shelfIds.length;
  return shelfIds.length === 1 || shelvesSpacing === roundToTenMm(even) || Math.abs(shelvesSpacing - even) <= 0.01;
}
