import type { PlanogramMass } from '../model/planogram';
import type { ModelRect } from '../store/drawingSelectors';
import { boxOf } from './drawnRect';

/** The least width of a drawn mass in pixels: a mass dropped on a full shelf has no width of its own. */
export const NARROWEST_MASS = 12;

/** The rectangle in which a mass is drawn: at least `narrowest` millimetres wide, so that a finger can touch it. */
export function massStrip(mass: PlanogramMass, narrowest: number): ModelRect {
  const rect = boxOf(mass, mass.x);
  return mass.width < narrowest ? { ...rect, x: rect.x + (mass.width - narrowest) / 2, width: narrowest } : rect;
}
