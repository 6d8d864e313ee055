import type { RgbColor } from '../model/colours';
import type { MassFamily } from '../model/planogram';

export interface CatalogFamily {
  id: string;
  name: string;
  /** The code that masses keep as `familyCode`. */
  code: string;
  /** The family's place among its siblings. */
  order: number;
  color?: RgbColor;
  /** The id of the family above; absent on level 1. */
  parentId?: string;
  /** True when the family may stand on a shelf as a mass: on level 3 only, and with a code. */
  canUseInPlan: boolean;
  /** Code of its level-1 family. */
  typeId: string;
}

export interface FamilyTreeNode {
  family: CatalogFamily;
  children: FamilyTreeNode[];
}

export interface FamilyCatalog {
  root: FamilyTreeNode[];
  byId: Record<string, CatalogFamily>;
  /** The families by code. When several share one, the first that may stand on a shelf. */
  byCode: Record<string, CatalogFamily>;
}

export interface DuplicateFamilyCode {
  code: string;
  families: CatalogFamily[];
}

export const compareCatalogFamilies = (collator: Intl.Collator) => (a: CatalogFamily, b: CatalogFamily) =>
  a.order - b.order || collator.compare(a.name, b.name);

/** Builds the catalogue from its families. They must be sorted, because siblings keep their order. */
export function buildFamilyCatalog(families: CatalogFamily[]): FamilyCatalog {
  const nodes = new Map(families.map((family) => [family.id, { family, children: [] as FamilyTreeNode[] }]));
  const root: FamilyTreeNode[] = [];
  for (const node of nodes.values()) {
    const { parentId } = node.family;
    (parentId === undefined ? root : nodes.get(parentId)?.children)?.push(node);
  }

  // A later family replaces an earlier one with the same code, so those that may stand on a shelf come last.
  const placeableLast = [...families].reverse().sort((a, b) => Number(a.canUseInPlan) - Number(b.canUseInPlan));
  return {
    root,
    byId: Object.fromEntries(families.map((family) => [family.id, family])),
    byCode: Object.fromEntries(placeableLast.map((family) => [family.code, family])),
  };
}

const subtree = (node: FamilyTreeNode): CatalogFamily[] => [node.family, ...node.children.flatMap(subtree)];

/** Every family of these trees, parents first. */
export const familiesOfTrees = (trees: FamilyTreeNode[]) => trees.flatMap(subtree);

export const placeableFamilies = ({ root }: FamilyCatalog) =>
  familiesOfTrees(root).filter(({ canUseInPlan }) => canUseInPlan);

/** Whether any family may stand on a shelf. An empty catalogue must not make all masses invalid. */
export const hasPlaceableFamily = (catalog: FamilyCatalog | undefined): catalog is FamilyCatalog => {
  const placeable = ({ family, children }: FamilyTreeNode): boolean => family.canUseInPlan || children.some(placeable);
  return catalog?.root.some(placeable) ?? false;
};

export const isMassFamilyUsable = ({ familyCode }: Pick<MassFamily, 'familyCode'>, { byCode }: FamilyCatalog) =>
  byCode[familyCode]?.canUseInPlan ?? false;

export function findDuplicateFamilyCodes(catalog: FamilyCatalog): DuplicateFamilyCode[] | null {
  const byCode = new Map<string, CatalogFamily[]>();
  for (const family of placeableFamilies(catalog)) {
    byCode.set(family.code, [...(byCode.get(family.code) ?? []), family]);
  }
  const shared = [...byCode].filter(([, families]) => families.length > 1);
  return shared.length > 0 ? shared.map(([code, families]) => ({ code, families })) : null;
}

/** The fields that a mass takes over from its family; undefined without a family. */
export function familyToMass(
  { byId }: FamilyCatalog,
  family: CatalogFamily | undefined,
  defaultMassColor: RgbColor,
): MassFamily | undefined {
  if (!family) return undefined;
  const level2 = byId[family.parentId ?? ''];
  const level1 = byId[level2?.parentId ?? ''];
  return {
    familyCode: family.code,
    familyTypeId: family.typeId,
    name: family.name,
    color: family.color ?? defaultMassColor,
    codeN1: level1?.code,
    nameN1: level1?.name,
    colorN1: level1?.color,
    codeN2: level2?.code,
    nameN2: level2?.name,
    colorN2: level2?.color,
    codeN3: family.code,
    nameN3: family.name,
    colorN3: family.color,
  };
}

/** The first item of each family code. */
export function uniqueByFamilyCode<T>(items: T[], codeOf: (item: T) => string): T[] {
  const seen = new Set<string>();
  return items.filter((item) => !seen.has(codeOf(item)) && seen.add(codeOf(item)));
}
