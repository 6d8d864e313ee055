import { tidy } from '../../controls/inputs/numbers/numberBounds';
import type { ProductFamilyRecord } from '../../core/records/product';
import type { CollectionFamilyRecord } from '../collections/collectionRecords';

/** Shelf lengths in metres, by a family's `id-resource`; null where the user has emptied the field. */
export type Lengths = Record<string, number | null>;

type Family = ProductFamilyRecord;

const recordOf = (family: Family, records: readonly CollectionFamilyRecord[]) =>
  records.find(
    (record) =>
      record['prdfa-uid'] === family['prdfa-uid'] && (record['prdfa-dtb-id'] ?? family['dtb-id']) === family['dtb-id'],
  );

/** The lengths that the records hold for these families. Records of other families do not count. */
export const lengthsIn = (records: readonly CollectionFamilyRecord[], families: readonly Family[]): Lengths =>
  Object.fromEntries(
    families.flatMap((family) => {
      const length = recordOf(family, records)?.length;
      return typeof length === 'number' ? [[family['id-resource'], length]] : [];
    }),
  );

export const sumOfLengths = (lengths: Lengths, families: readonly Family[]) =>
  tidy(families.reduce((sum, family) => sum + (lengths[family['id-resource']] ?? 0), 0));

export const inShelfOrder = (families: readonly Family[], language: string) =>
  families.toSorted(
    (first, second) =>
      (first.order ?? 0) - (second.order ?? 0) || (first.name ?? '').localeCompare(second.name ?? '', language),
  );

function newRecord(family: Family, collectionId: string): CollectionFamilyRecord {
  const [clnDtbId, clnUid] = collectionId.split(',');
  const id = `${family['prdfa-uid']},${clnUid || '0'}`;
  return {
    '@rel': 'families',
    'prd-dtb-id': family['dtb-id'],
    'prdfa-dtb-id': family['dtb-id'],
    'prdfa-uid': family['prdfa-uid'],
    'cln-dtb-id': clnDtbId || '0',
    'cln-uid': clnUid || '0',
    'id-resource': id,
    id: `product,${id}`,
    resource: family,
  };
}

/** The records to post: for each family that has a length its stored record, or a new one. */
export function familyRecords(
  families: readonly Family[],
  lengths: Lengths,
  stored: readonly CollectionFamilyRecord[],
  collectionId: string,
): CollectionFamilyRecord[] {
  return families.flatMap((family) => {
    const length = lengths[family['id-resource']];
    if (typeof length !== 'number') return [];
    return [{ ...(recordOf(family, stored) ?? newRecord(family, collectionId)), length }];
  });
}

export const parentOf = (family: Family | undefined, families: readonly Family[]) =>
  families.find((other) => other['id-resource'] === family?.['id-resource-up']);

/**
 * The lengths that change with a typed one: its own, and that of every family above it, which becomes the sum of its
 * children.
 */
export function withSumsAbove(
  family: Family,
  length: number | null,
  shown: Lengths,
  families: readonly Family[],
): Lengths {
  const changed: Lengths = { [family['id-resource']]: length };
  for (let parent = parentOf(family, families); parent; parent = parentOf(parent, families)) {
    const id = parent['id-resource'];
    const children = families.filter((other) => other['id-resource-up'] === id);
    changed[id] = sumOfLengths({ ...shown, ...changed }, children);
  }
  return changed;
}
