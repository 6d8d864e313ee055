import { SHELVES } from '../../sample/shelves';
import type { Resource } from '../resource';

/** The models of a store check, by `clntp-uid`. The first, the inventory of a location, is never offered. */
export const MODELS = { inventory: 1, products: 2, families: 3 } as const;

export const MODEL_NAMES: Record<number, string> = { 1: 'Inventaire', 2: 'Relevé 4P', 3: 'Relevé par catégorie' };
export const BRAND_NAMES: Record<number, string> = {
  1: 'Bréval',
  2: 'Petit Matin',
  3: 'Clos des Dames',
  4: 'Grand Comptoir',
};

const offers = [
  { uid: MODELS.products, code: '4P_MENTREL', brands: [1, 2, 3, 4] },
  { uid: MODELS.families, code: 'FAMILY_MENTREL', brands: [1, 2, 3] },
];

/** One record for each model and brand on a shelf, the same for every customer and day. */
export const collectionTypes: Resource = {
  name: 'collection-type',
  key: ['slf-uid', 'clntp-uid', 'brd-uid'],
  ignored: ['target-customer', 'target-use-date'],
  sample: () =>
    Object.values(SHELVES).flatMap((slfUid) =>
      offers.flatMap(({ uid, code, brands }) =>
        brands.map((brand) => ({
          'slf-uid': slfUid,
          'clntp-uid': uid,
          'clntp-code': code,
          'clntp-name': MODEL_NAMES[uid],
          'brd-uid': brand,
          'brd-name': BRAND_NAMES[brand],
        })),
      ),
    ),
};
