import { buildFamilyCatalog, type FamilyCatalog } from '../../src/planogram-editor/catalogue/familyCatalogue';
import { type CatalogReply, parseCatalogLevels } from '../../src/planogram-editor/catalogue/parseCatalogue';
import type { Records, ServerRecord } from '../records';

/** The product families as the planogram editor asks for them: each level inside the one above. */
export function planogramFamilies(records: Records): CatalogReply {
  const families = records.all('product-family');
  const below = (id?: unknown) => families.filter((family) => family['id-resource-up'] === id);
  const entry = (family: ServerRecord) => ({
    PRDFA_UID: Number(family['prdfa-uid']),
    PRDFA_NAME: String(family.name),
    // A gondola keeps the code of its department in a field for numbers.
    PRDFA_CODE: family.level === 0 ? Number(family['prdfa-uid']) : String(family.code),
    PRDFA_ORDER: Number(family.order),
    PRDFA_COLOR: family.color === undefined ? 'null' : Number(family.color),
  });
  return {
    OT: {
      LEVELS_1: {
        LEVEL_1: below().map((department) => ({
          ...entry(department),
          LEVELS_2: {
            LEVEL_2: below(department['id-resource']).map((range) => ({
              ...entry(range),
              LEVELS_3: { LEVEL_3: below(range['id-resource']).map(entry) },
            })),
          },
        })),
      },
    },
  };
}

export const planogramCatalog = (records: Records): FamilyCatalog =>
  buildFamilyCatalog(parseCatalogLevels(planogramFamilies(records)));
