import type { ProductFamilyRecord } from '../../../core/records/product';
import { toArray } from '../../../core/server/envelope';
import { FamilyTreeView } from './FamilyTreeView';

export interface ProductFamilyTreeProps {
  families?: ProductFamilyRecord | ProductFamilyRecord[];
  /** The open families, by `id-resource`; `selected` holds the chosen one in the same way. */
  expanded: string[];
  setExpanded: (ids: string[]) => void;
  selected: string[];
  setSelected: (ids: string[]) => void;
  setSelectedSubFamily: (family: ProductFamilyRecord) => void;
}

/** The families below a top family, of which the user chooses one. */
export function ProductFamilyTree({ families, ...tree }: ProductFamilyTreeProps) {
  const select = (family: ProductFamilyRecord) => {
    tree.setSelected([family['id-resource']]);
    tree.setSelectedSubFamily(family);
  };
  return <FamilyTreeView {...tree} families={toArray(families)} select={select} />;
}
