import { day } from '../../sample/days';
import type { Resource } from '../resource';

export const productCatalogs: Resource = {
  name: 'product-catalog',
  key: ['prdcg-uid'],
  sample: () => [
    { 'prdcg-uid': 1, code: 'GENERAL', name: 'Catalogue général', type: 0, ul: 0, 'start-date': day(-200) },
    { 'prdcg-uid': 2, code: 'COLIS', name: 'Catalogue par colis', type: 0, ul: 1, 'start-date': day(-200) },
    { 'prdcg-uid': 3, code: 'SHELF_AUDIT', name: 'Relevés de linéaire', type: 1, ul: 0 },
  ],
  // One tree of families serves every catalogue.
  relations: { 'product-family': { read: (_catalog, records) => records.all('product-family') } },
};
