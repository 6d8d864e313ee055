/*
 * Lists the questionnaires put to customers. `questionnaire` supplies the common values and a
 * question named System, and the caller's `fields` are laid over them to add a form, narrow the
 * customers or shelves, or change period and status. Forms are plain objects that `designedForm`
 * encodes; the three encodings it knows each occur here.
 */
import type { Fields } from '../../records';
import { day } from '../days';
import { SHELVES } from '../shelves';
import { CLOSELY_FOLLOWED, designedForm, OPTIONAL, question, REQUIRED } from './questionnaireParts';
import { STORE_AUDIT } from './storeAudit';

/**
 * Encoded in single bytes, so its text must stay within Latin-1: "é" and "à" fit, while "œ" would
 * be damaged. `sampleResponses` answers `quais` and `code` by name.
 */
const DELIVERIES = {
  title: 'Conditions de livraison',
  elements: [
    { type: 'dropdown', name: 'quais', title: 'Nombre de quais', choices: [0, 1, 2, 3] },
    { type: 'text', name: 'code', title: "Code d'accès à la réserve" },
    { type: 'comment', name: 'consignes', title: 'Consignes pour le chauffeur' },
  ],
};

const SAFETY = {
  title: 'Sécurité des aliments',
  elements: [
    { type: 'boolean', name: 'dates', title: 'Les dates limites sont-elles contrôlées\u00a0?', isRequired: true },
    { type: 'text', name: 'responsable', title: 'Responsable qualité' },
  ],
};

/**
 * Both satisfaction forms come from here and differ in the title alone. The names `note`,
 * `entretien` and `avis` are the keys of the answers to questionnaire 4.
 */
const satisfaction = (title: string) => ({
  title,
  elements: [
    { type: 'rating', name: 'note', title: 'Satisfaction générale' },
    { type: 'datepicker', name: 'entretien', title: "Date de l'entretien" },
    { type: 'comment', name: 'avis', title: 'Avis du magasin' },
  ],
});

/**
 * `type` goes to the question, not to the questionnaire, whose own is 3. The question's uid is a
 * hundred times the questionnaire's: 2 gives 200.
 */
function questionnaire(uid: number, name: string, fields: Fields, type = OPTIONAL): Fields {
  return {
    'dtb-id': 1,
    uid,
    name,
    type: 3,
    status: 1,
    priority: uid,
    'start-date': day(-60),
    'end-date': day(120),
    questions: [question(uid * 100, 'System', { type })],
    ...fields,
  };
}

export function customerQuestionnaires(): Fields[] {
  const lastYear = new Date().getFullYear() - 1;
  return [
    questionnaire(1, 'Audit du point de vente', { formulairejson: designedForm(STORE_AUDIT) }),
    questionnaire(
      2,
      'Sécurité des aliments',
      { formulairejson: designedForm(SAFETY, 'utf-16 with mark'), customers: CLOSELY_FOLLOWED },
      REQUIRED,
    ),
    questionnaire(3, 'Conditions de livraison', { formulairejson: designedForm(DELIVERIES, 'single bytes') }),
    questionnaire(4, `Satisfaction ${lastYear}`, {
      formulairejson: designedForm(satisfaction(`Satisfaction ${lastYear}`)),
      'start-date': `${lastYear}-01-01`,
      'end-date': `${lastYear}-12-31`,
    }),
    questionnaire(5, 'Projet de borne en magasin', { customers: CLOSELY_FOLLOWED }),
    questionnaire(6, 'Satisfaction du rayon boissons', {
      formulairejson: designedForm(satisfaction('Satisfaction du rayon boissons')),
      shelves: [SHELVES.drinks],
    }),
    questionnaire(7, 'Bilan de la saison (en préparation)', { status: 0 }),
  ];
}
