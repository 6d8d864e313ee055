import type { ProductFamilyRecord } from '../../../core/records/product';
import { toArray } from '../../../core/server/envelope';
import { useAppSelector } from '../../../core/store/appStore';
import { FamilyTreeView } from './FamilyTreeView';

export interface ProductFamilyTreeProps {
  families?: ProductFamilyRecord | ProductFamilyRecord[];
  /** Nodes by `id-resource`. */
  expanded: string[];
  setExpanded: (ids: string[]) => void;
  selected: string[];
  setSelected: (ids: string[]) => void;
  /** Where a chosen node is looked up, in place of the selected catalogue's families. */
  forcedFamilyList?: readonly ProductFamilyRecord[];
  setSelectedSubFamily: (family: ProductFamilyRecord) => void;
}

/** The families below a top family, one of which is chosen. */
export function ProductFamilyTree({ families, forcedFamilyList, ...tree }: ProductFamilyTreeProps) {
  const catalogFamilies = useAppSelector(({ user }) => user.selectedPrdCatalog?.families);
  const select = (node: ProductFamilyRecord) => {
    const id = node['id-resource'];
    tree.setSelected([id]);
    tree.setSelectedSubFamily(
      (forcedFamilyList ?? catalogFamilies)?.find((each) => each['id-resource'] === id) ?? node,
    );
  };
  return <FamilyTreeView {...tree} families={toArray(families)} select={select} />;
}
