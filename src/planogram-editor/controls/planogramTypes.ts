/** A type that a planogram can have; types form a tree of up to three levels. */
export interface PlanogramTypeRecord {
  'smtpt-uid': string | number;
  /** Parent type; absent for a type at the top. */
  'smtpt-up-uid'?: string | number | null;
  name: string;
}

const isTop = (type: PlanogramTypeRecord) => (type['smtpt-up-uid'] ?? '') === '';

/** The types offered for choice: those of the third level, named after their parent too; all of them in a flatter tree. */
export function flattenPlanogramTypes(types: readonly PlanogramTypeRecord[]): PlanogramTypeRecord[] {
  const byUid = new Map(types.map((type) => [String(type['smtpt-uid']), type]));
  const parentOf = (type: PlanogramTypeRecord) => (isTop(type) ? undefined : byUid.get(String(type['smtpt-up-uid'])));

  const thirdLevel = types.flatMap((type) => {
    const parent = parentOf(type);
    const grandparent = parent && parentOf(parent);
    return grandparent && isTop(grandparent) ? [{ ...type, name: `${parent.name} / ${type.name}` }] : [];
  });
  return thirdLevel.length > 0 ? thirdLevel : [...types];
}
