import type { Resource } from '../resource';

export const planogramTypes: Resource = {
  name: 'planogram-type',
  key: ['smtpt-uid'],
  sample: () =>
    ['Linéaire permanent', 'Tête de gondole', 'Opération saisonnière'].map((name, index) => ({
      'smtpt-uid': index + 1,
      name,
    })),
};
