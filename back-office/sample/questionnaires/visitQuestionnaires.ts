/*
 * Builds two sample questionnaires as records: a shelf check whose questions depend on each other
 * through XML conditions, and a product launch that also carries a designed form. Dates are worked
 * out by `day` on each call, so they are not fixed when the module loads.
 */
import type { Fields } from '../../records';
import { day } from '../days';
import { CLOSELY_FOLLOWED, designedForm, question, REQUIRED } from './questionnaireParts';

/**
 * The condition names the parent question by its number and writes the expected value as text:
 * shownIf(19, true) gives a `cllob-uid` of 19 and a `value` of "true".
 */
const shownIf = (parent: number, value: string | number | boolean) => ({
  'param-xml': `<param><condition><cllob-uid>${parent}</cllob-uid><value>${value}</value></condition></param>`,
});

/**
 * Conditions chain: 20 and 21 hang on a yes to 19, and 22 on a no to 21. Renumbering a question
 * means changing the `shownIf` calls that name it.
 */
const shelfCheck = () => [
  question(11, 'Nombre de facings', { 'vlt-uid': 1, type: REQUIRED }),
  question(12, 'Écart de stock', { 'vlt-uid': 0 }),
  question(13, 'Linéaire en mètres', { 'vlt-uid': 2 }),
  question(14, 'Prix constaté', { 'vlt-uid': 6 }),
  question(15, 'Part de linéaire en %', { 'vlt-uid': 7 }),
  question(16, 'Date du prochain inventaire', { 'vlt-uid': 3 }),
  question(17, 'Heure du réassort', { 'vlt-uid': 4 }),
  question(18, 'Emplacement dans le magasin', { 'vlt-uid': 501 }),
  question(19, 'Une promotion est-elle en place\u00a0?', { 'vlt-uid': 502, type: REQUIRED }),
  question(20, 'Support de la promotion', { 'vlt-uid': 503, ...shownIf(19, true) }),
  question(21, 'Le prix promotionnel est-il affiché\u00a0?', { 'vlt-uid': 502, ...shownIf(19, true) }),
  question(22, 'Pourquoi ne l’est-il pas\u00a0?', { 'vlt-uid': 5, ...shownIf(21, false) }),
  question(23, 'Commentaire', { 'vlt-uid': 5 }),
  question(24, 'Le jeu-concours est-il annoncé\u00a0?', { 'vlt-uid': 502, 'end-date': day(-1) }),
];

/**
 * The number in each "response,31" is that of a question in the second questionnaire below, so
 * both lists must keep the same numbers, 31 to 34.
 */
const LAUNCH = {
  title: 'Lancement des sablés citron',
  pages: [
    {
      elements: [
        { type: 'boolean', name: 'response,31', title: 'La nouveauté est-elle en rayon\u00a0?' },
        { type: 'datepicker', name: 'response,32', title: 'Depuis quand\u00a0?', visibleIf: '{response,31} = true' },
        { type: 'rating', name: 'response,33', title: 'Accueil du chef de rayon' },
      ],
    },
    { elements: [{ type: 'comment', name: 'response,34', title: 'Ce qu’en disent les clients', maxLength: 255 }] },
  ],
};

export function visitQuestionnaires(): Fields[] {
  const common = { 'dtb-id': 1, type: 2, status: 1, 'start-date': day(-365), 'end-date': day(90) };
  // Both records start from `common`; a field written after the spread wins, so the launch starts
  // at day(-30) instead of day(-365).
  return [
    {
      ...common,
      uid: 11,
      priority: 1,
      name: 'Contrôle du rayon',
      customers: CLOSELY_FOLLOWED,
      questions: shelfCheck(),
    },
    {
      ...common,
      uid: 12,
      priority: 2,
      name: LAUNCH.title,
      'start-date': day(-30),
      formulairejson: designedForm(LAUNCH),
      questions: [
        question(31, 'La nouveauté est-elle en rayon\u00a0?', { 'vlt-uid': 502 }),
        question(32, 'Depuis quand\u00a0?', { 'vlt-uid': 3 }),
        question(33, 'Accueil du chef de rayon', { 'vlt-uid': 1 }),
        question(34, 'Ce qu’en disent les clients', { 'vlt-uid': 5 }),
      ],
    },
  ];
}
