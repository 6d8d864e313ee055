import { day } from '../../sample/days';
import type { Resource } from '../resource';

const WITHOUT_FAMILIES = 'PROJET';

export const productCatalogs: Resource = {
  name: 'product-catalog',
  key: ['prdcg-uid'],
  sample: () => [
    { 'prdcg-uid': 1, code: 'GENERAL', name: 'Catalogue général', type: 0, ul: 0, 'start-date': day(-200) },
    { 'prdcg-uid': 2, code: 'COLIS', name: 'Catalogue par colis', type: 0, ul: 1, 'start-date': day(-200) },
    { 'prdcg-uid': 3, code: 'SHELF_AUDIT', name: 'Relevés de linéaire', type: 1, ul: 0 },
    {
      'prdcg-uid': 4,
      code: 'SAISON',
      name: 'Saison prochaine',
      type: 0,
      ul: 0,
      'start-date': day(45),
      'end-date': day(135),
    },
    {
      'prdcg-uid': 5,
      code: 'ANCIEN',
      name: 'Tarif de l’an passé',
      type: 0,
      ul: 1,
      'start-date': day(-565),
      'end-date': day(-201),
    },
    { 'prdcg-uid': 6, code: 'FINS', name: 'Fins de série', type: 0, ul: 0, 'start-date': day(-30), 'end-date': day(0) },
    { 'prdcg-uid': 7, code: 'PERMANENT', name: 'Gamme permanente', type: 0, ul: 0 },
    {
      'prdcg-uid': 8,
      code: WITHOUT_FAMILIES,
      name: 'Nouveautés en préparation',
      type: 0,
      ul: 0,
      'start-date': day(-3),
    },
  ],
  // One tree of families serves all catalogues.
  relations: {
    'product-family': { read: ({ code }, records) => (code === WITHOUT_FAMILIES ? [] : records.all('product-family')) },
  },
};
