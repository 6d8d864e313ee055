import type { ProductFamilyRecord } from '../records/product';

/** The top families of a flat list, each with its `children`, in the order of the list, which stays unchanged. */
export function buildFamilyTree(families: ProductFamilyRecord[]): ProductFamilyRecord[] {
  const copies = new Map(families.map((family) => [family['id-resource'], { ...family }]));
  const roots: ProductFamilyRecord[] = [];
  for (const family of copies.values()) {
    if (family.level === 0) {
      roots.push(family);
      continue;
    }
    const parent = copies.get(family['id-resource-up'] ?? '');
    if (!parent) continue;
    parent.children ??= [];
    parent.children.push(family);
  }
  return roots;
}
