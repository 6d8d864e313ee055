/*
 * Compares the families on the masses with those of the catalogue in both directions. A null
 * result lets validatePlanogram go on without asking, also when the catalogue has nothing to
 * compare with.
 */
import {
  hasPlaceableFamily,
  isMassFamilyUsable,
  placeableFamilies,
  uniqueByFamilyCode,
} from '../catalogue/familyCatalogue';
import type { BriselState, PlanogramCheck } from './editorState';

/** The families that a validation must ask about; null when there are none. */
export function checkPlanogram({ catalog, planogram }: BriselState): PlanogramCheck | null {
  if (!hasPlaceableFamily(catalog)) {
    console.info('checkPlanogram impossible : catalog not loaded');
    return null;
  }
  const masses = Object.values(planogram.current?.masses ?? {});
  const placedCodes = new Set(masses.map(({ familyCode }) => familyCode));

  const invalidMasses = masses.filter((mass) => !isMassFamilyUsable(mass, catalog));
  // Builds an entry from the mass itself, because the catalogue may not know the family; the code
  // therefore serves as id too.
  const invalid = uniqueByFamilyCode(invalidMasses, ({ familyCode }) => familyCode).map((mass) => ({
    id: mass.familyCode,
    code: mass.familyCode,
    name: mass.name,
    order: 0,
    color: mass.color,
    canUseInPlan: true,
    typeId: mass.codeN1 ?? '',
  }));
  // Counts invalid masses as placed, so a family is not reported both as invalid and as missing.
  const missing = placeableFamilies(catalog).filter(({ code }) => !placedCodes.has(code));

  return invalid.length + missing.length > 0 ? { invalid, missing } : null;
}
