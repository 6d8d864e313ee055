/*
 * Offers the fixed list of shop types as records, built from a table.
 */
import type { Resource } from '../resource';

const TYPES: readonly (readonly [uid: number, name: string])[] = [
  [1, 'Hypermarché'],
  [2, 'Supermarché'],
  [3, 'Supérette'],
  [4, 'Épicerie fine'],
  [5, 'Boulangerie-pâtisserie'],
  [6, 'Station-service'],
  [7, "Centrale d'achat"],
  [200, 'Lieu de formation'],
  [1000, 'Emplacement en magasin'],
];

export const customerTypes: Resource = {
  name: 'customer-type',
  key: ['cmrtp-uid'],
  // `order` follows the position in the table: uid 200 is eighth, giving code 'T200' and order 8.
  sample: () =>
    TYPES.map(([uid, name], index) => ({ 'cmrtp-uid': uid, name, code: `T${uid}`, type: 0, order: index + 1 })),
};
