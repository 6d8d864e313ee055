import { familiesOfTrees } from '../catalogue/familyCatalogue';
import type { BriselState } from './editorState';
import { createBriselSelector, perArgument } from './memoizedSelectors';

export const selectCatalogFamily = (id: string) => (state: BriselState) => state.catalog?.byId[id];

/** The families offered for a gondola of this type; all of them for a mixed one. */
export const getFamilyTrees = perArgument((familyType: string | undefined) =>
  createBriselSelector([(state) => state.catalog], (catalog) => {
    if (!catalog) {
      console.info('getFamilyTrees impossible : catalog not loaded');
      return undefined;
    }
    console.info(`getFamilyTrees type=${familyType}`);
    const root = catalog.root.filter(({ family }) => familyType === undefined || family.typeId === familyType);
    return { root, allIds: familiesOfTrees(root).map(({ id }) => id) };
  }),
);
