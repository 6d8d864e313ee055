import type { Fields, Records, ServerRecord } from '../../records';
import { FAMILY_TREE, FAMILY_WITHOUT_COLOR } from '../../sample/families';
import type { Resource } from '../resource';

function sampleFamilies(): Fields[] {
  const levels: Fields[][] = [[], [], []];
  const add = (level: number, name: string, order: number, up: Fields | undefined, color: number): Fields => {
    const uid = 100 * (level + 1) + (levels[level]?.length ?? 0) + 1;
    const family = {
      'dtb-id': 1,
      'prdfa-uid': uid,
      ...(up && {
        'dtb-up-id': 1,
        'prdfa-up-uid': up['prdfa-uid'],
        'id-resource-up': `1,${up['prdfa-uid']}`,
      }),
      code: `F${uid}`,
      level,
      order,
      name,
      ...(name !== FAMILY_WITHOUT_COLOR && { color }),
    };
    levels[level]?.push(family);
    return family;
  };
  for (const [rank, [department, { color, note, ranges }]] of Object.entries(FAMILY_TREE).entries()) {
    const top = add(0, department, rank, undefined, color);
    if (note) top.note = note;
    for (const [place, [range, names]] of Object.entries(ranges).entries()) {
      const middle = add(1, range, place, top, color);
      for (const [order, name] of names.entries()) add(2, name, order, middle, color);
    }
  }
  return levels.flat();
}

/** The `id-resource` of a family and of every family above it. */
export function familyLine(id: unknown, records: Records): string[] {
  const line: string[] = [];
  let family: ServerRecord | undefined = records.find('product-family', id);
  while (family) {
    line.push(family['id-resource']);
    family = records.find('product-family', family['id-resource-up']);
  }
  return line;
}

export const productFamilies: Resource = {
  name: 'product-family',
  key: ['dtb-id', 'prdfa-uid'],
  isInner: true,
  sample: sampleFamilies,
};
