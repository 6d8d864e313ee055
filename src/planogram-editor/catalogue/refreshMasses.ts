import { keysOf } from '../../core/values/objects';
import type { RgbColor } from '../model/colours';
import { furnitureOf, shelfOf } from '../model/findElements';
import type { MassFamily, Planogram, PlanogramMass } from '../model/planogram';
import { deleteMass } from '../model/shelfMasses';
import { type FamilyCatalog, familyToMass } from './familyCatalogue';

export interface CatalogUpdateReport {
  /** Each renamed mass before and after the change. */
  renamed: { mass: PlanogramMass; newMass: PlanogramMass }[];
  removed: PlanogramMass[];
}

const isSame = (a: string | RgbColor | undefined, b: string | RgbColor | undefined) =>
  typeof a === 'object' && typeof b === 'object'
    ? a.red === b.red && a.green === b.green && a.blue === b.blue
    : a === b;

const differs = (mass: MassFamily, family: MassFamily) => keysOf(family).some((key) => !isSame(mass[key], family[key]));

/** Gives the masses the catalogue's names and colours, and removes masses that have no place any more. */
export function refreshMassesFromCatalog(
  planogram: Planogram,
  catalog: FamilyCatalog,
  defaultMassColor: RgbColor,
): CatalogUpdateReport {
  const report: CatalogUpdateReport = { renamed: [], removed: [] };
  for (const mass of Object.values(planogram.masses)) {
    const family = familyToMass(catalog, catalog.byCode[mass.familyCode], defaultMassColor);
    if (family && !differs(mass, family)) continue;

    // A mixed gondola, the one without a type, takes every family.
    const { familyTypeId } = furnitureOf(planogram, shelfOf(planogram, mass.shelfId).furnitureId);
    if (!family || (familyTypeId !== undefined && familyTypeId !== family.familyTypeId)) {
      deleteMass(planogram, mass.uid);
      report.removed.push(mass);
      continue;
    }

    // A new object: the report still needs the old one.
    const newMass = { ...mass, ...family };
    planogram.masses[mass.uid] = newMass;
    if (newMass.name !== mass.name) report.renamed.push({ mass, newMass });
  }
  return report;
}
