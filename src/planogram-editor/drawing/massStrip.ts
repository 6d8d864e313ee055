import type { PlanogramMass } from '../model/planogram';
import type { ModelRect } from '../store/drawingSelectors';
import { boxOf } from './drawnRect';

/** Pixels at least for a mass in the view: one dropped on a full shelf has no width of its own. */
export const NARROWEST_MASS = 12;

/** Where a mass is drawn: one too narrow to be touched gets a strip of this many millimetres around its middle. */
export function massStrip(mass: PlanogramMass, narrowest: number): ModelRect {
  const rect = boxOf(mass, mass.x);
  return mass.width < narrowest ? { ...rect, x: rect.x + (mass.width - narrowest) / 2, width: narrowest } : rect;
}
