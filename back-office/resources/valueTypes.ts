import { oneOrMany, Refusal, recordAnswer } from '../answers';
import { parameter } from '../queries/queryText';
import { TRAINING_AXES } from '../sample/marketing/trainings';
import type { Route } from './resource';

/** The choices of each value list in their order, by `vlt-uid`: what is stored, and its label. */
const VALUE_LISTS: Record<string, readonly (readonly [number, string])[]> = {
  // Answers of the visit questionnaire: where in the store, and what carries a promotion.
  501: [
    [1, 'Entrée'],
    [2, 'Allée centrale'],
    [3, 'Fond du magasin'],
  ],
  503: [
    [1, 'Tête de gondole'],
    [2, 'Îlot'],
    [3, 'Stop-rayon'],
  ],
  11100: TRAINING_AXES,
  // Shelf levels of a store check.
  20007: [
    [0, 'Sol'],
    [10, 'Bac'],
    [1, 'Mains'],
    [2, 'Yeux'],
    [3, 'Hauteur'],
  ],
};

export const valueTypeRoutes: Route[] = [
  {
    method: 'GET',
    path: 'value-type/:id',
    answer: ({ part, query }) => {
      const items = VALUE_LISTS[part('id')]?.map(([uid, name]) => ({ 'vltlt-uid': uid, name }));
      if (!items) throw new Refusal(404, 'Liste de valeurs inconnue.');
      if (parameter(query, 'sort') === 'name') items.sort((one, other) => one.name.localeCompare(other.name, 'fr'));
      return recordAnswer({
        resource: { '@rel': 'value-type', 'vlt-uid': Number(part('id')), 'vlt-list': oneOrMany(items) },
      });
    },
  },
];
