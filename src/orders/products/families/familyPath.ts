import type { ProductFamilyRecord } from '../../../core/records/product';

/** The families from the top down to this one, as far as the list knows them. */
export function familyPath(families: readonly ProductFamilyRecord[], family?: ProductFamilyRecord | null) {
  const byId = new Map(families.map((each) => [each['id-resource'], each]));
  const path: ProductFamilyRecord[] = [];
  let step = family && byId.get(family['id-resource']);
  while (step && !path.includes(step)) {
    path.unshift(step);
    step = byId.get(step['id-resource-up'] ?? '');
  }
  return path;
}
