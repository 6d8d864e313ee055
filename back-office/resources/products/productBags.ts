import { Refusal } from '../../answers';
import { toList } from '../../lists';
import type { Fields, Records } from '../../records';
import { day, now, time } from '../../sample/days';
import { DEMO, RAYONS } from '../../sample/team';
import { answerList, narrowed } from '../recordRoutes';
import type { Resource } from '../resource';

/** Name, description, and how many products. */
const LISTS: [string, string, number][] = [
  ['Incontournables', 'À proposer à chaque visite', 9],
  ['Opération goûter', 'Tête de gondole, trois semaines', 7],
  ['Assortiment supermarché', 'Plan de gamme conseillé', 23],
  ['Coup de cœur', '', 1],
  ['Idées pour le printemps', 'Rien encore', 0],
  ['Épiceries fines', 'Coffrets et belles boîtes', 5],
  ['Petit-déjeuner', '', 6],
  ['Ruptures à surveiller', 'À revoir avec l’entrepôt', 3],
  ['Dégustation en magasin', '', 4],
  ['Devant de caisse', 'Petits formats', 8],
  ['Stations de ski', 'De décembre à avril', 12],
  ['Hôtels et chambres d’hôtes', '', 2],
];

function sampleBags(records: Records): Fields[] {
  const codes = records.all('product').map((product) => product['prd-code']);
  const bag = ([name, note, count]: (typeof LISTS)[number], index: number, usrUid = DEMO) => ({
    'dtb-id': 1,
    'prdbg-uid': 1020 - index,
    'usr-uid': usrUid,
    name,
    note,
    private: true,
    type: 1,
    'creation-date': `${day(-10 - 9 * index)} ${time(9, 30)}`,
    ...(index % 3 !== 2 && { 'modification-date': `${day(-2 - 7 * index)} ${time(17, 5)}` }),
    product: codes.filter((_, place) => place % 10 === index % 10).slice(0, count),
  });
  return [...LISTS.map((list, index) => bag(list, index)), bag(['Liste d’un collègue', '', 4], LISTS.length, RAYONS)];
}

function entry(code: unknown, records: Records): Fields[] {
  const product = records.find('product', code);
  return product ? [{ '@href': product['@href'], 'prd-code': code, name: product.name }] : [];
}

/** Product lists. Each stores only the codes of its products. */
export const productBags: Resource = {
  name: 'product-bag',
  key: ['dtb-id', 'prdbg-uid'],
  sample: sampleBags,
  relations: {
    product: {
      always: 'alone',
      read: (list, records) => (list.product as unknown[]).flatMap((code) => entry(code, records)),
    },
  },
  keep: ({ resource, ...sent }, { me }, before) => {
    if (!sent.name) throw new Refusal(400, 'Le nom est obligatoire.');
    return {
      ...sent,
      'usr-uid': Number(me),
      product: toList(resource).map((product) => product['prd-code']),
      'creation-date': before?.['creation-date'] ?? now(),
      'modification-date': now(),
    };
  },
  routes: [
    {
      method: 'GET',
      path: 'product-bag',
      // Everybody sees his own lists.
      answer: (request) => answerList(productBags, narrowed(request, ['usr-uid', 'Me'])),
    },
  ],
};
