import { expect, test } from 'vitest';
import type { ProductFamilyRecord } from '../../core/records/product';
import { familyRecords, lengthsIn, withSumsAbove } from './shelfLengths';
import { developedLength, formatPercent, indexProductsByFamily, percentEvolution, shelfShares } from './shelfShares';

const family = (uid: number, level: number, up?: number): ProductFamilyRecord => ({
  'id-resource': `1,${uid}`,
  'dtb-id': 1,
  'prdfa-uid': uid,
  name: `F${uid}`,
  level,
  ...(up && { 'prdfa-up-uid': up, 'id-resource-up': `1,${up}` }),
});
const [root, middle, leaf, sibling] = [family(1, 0), family(2, 1, 1), family(3, 2, 2), family(4, 2, 2)] as const;
const families = [root, middle, leaf, sibling];

test('a typed length makes every family above it the sum of its children', () => {
  expect(withSumsAbove(leaf, 1.1, { '1,1': 50, '1,4': 2.2 }, families)).toEqual({ '1,3': 1.1, '1,2': 3.3, '1,1': 3.3 });
});

test('a save keeps unknown members of stored records, adds new records, and drops emptied and foreign ones', () => {
  const stored = [1, 2, 99].map((uid) => ({ 'prdfa-uid': uid, 'prdfa-dtb-id': 1, length: 5, 'length-2': uid }));
  const lengths = { ...lengthsIn(stored, families), '1,2': null, '1,3': 0 };
  expect(familyRecords(families, lengths, stored, '2,70')).toEqual([
    { 'prdfa-uid': 1, 'prdfa-dtb-id': 1, length: 5, 'length-2': 1 },
    {
      '@rel': 'families',
      'prd-dtb-id': 1,
      'prdfa-dtb-id': 1,
      'prdfa-uid': 3,
      'cln-dtb-id': '2',
      'cln-uid': '70',
      'id-resource': '3,70',
      id: 'product,3,70',
      length: 0,
      resource: leaf,
    },
  ]);
});

test('the products on the shelf count for their family and all above it, also when they are out of stock', () => {
  const line = (uid: number, measures: object) => ({
    'prd-code': 'P',
    'prd-width': 250,
    value3: 3,
    resource: { 'prdfa-uid': uid },
    ...measures,
  });
  const index = indexProductsByFamily(families, [
    line(3, { value1: 1, value5: 1 }),
    line(4, { value1: 1 }),
    line(4, { value1: 0 }),
    line(99, { value1: 1 }),
  ]);
  expect(families.map(({ 'id-resource': id }) => developedLength(index.get(id)))).toEqual([1.5, 1.5, 0.75, 0.75]);
});

test('shares show only where a length is above 0, and with their change since the previous check', () => {
  const shares = shelfShares(1.5, leaf, { '1,3': 12, '1,2': 0, '1,1': 30 }, families);
  expect(shares.map(formatPercent)).toEqual(['12,5%', '', '5%']);
  expect(percentEvolution(12.5, 10)).toEqual({ text: ' ↑2,5%', color: 'var(--success)' });
  expect(percentEvolution(12.5, undefined)).toBeUndefined();
});
