import { configEnums } from '../../src/core/config/configEnums';
import { norvaneEnums } from '../../src/core/enums/norvaneTables';
import { jsonAnswer, listAnswer, Refusal } from '../answers';
import { parameter } from '../queries/queryText';
import { JOBS } from '../sample/customers/contacts';
import type { Route } from './resource';

/** Enumerations for which the app has no table of its own. */
const TEXTS: Record<string, Record<string, string>> = {
  CmrInfo: {
    'cmrin-n1': 'Assortiment',
    'cmrin-n2': 'Part de linéaire',
    'cmrin-n3': 'Emplacement',
    'cmrin-n4': 'Prix',
    'cmrin-n5': 'Promotion',
    'cmrin-n6': 'PLV',
    'cmrin-n7': 'Ruptures',
    'cmrin-n8': 'Fraîcheur',
    'cmrin-n9': 'Nouveautés',
    'cmrin-n10': 'Tête de gondole',
  },
  CmrStatus: { 100: 'Prospect à visiter', 101: 'Prospect en cours', 102: 'Prospect gagné', 103: 'Prospect perdu' },
  CmrshntType: { 0: 'Information', 1: 'Important', 2: 'À suivre' },
  CmrshctPosition: { 1: 'Direction', 2: 'Responsable de rayon', 3: 'Employé de rayon', 4: 'Accueil' },
  PlmName: { 1: 'Comptant', 2: '30 jours', 3: '30 jours fin de mois', 4: '45 jours', 5: '60 jours' },
};

/**
 * All enumerations. Those without texts above say what the app would say by itself; two of them have another name here.
 */
const ALL_TEXTS: typeof TEXTS = {
  ...configEnums,
  OrderFormStatus: { ...configEnums.OrderStatus },
  ApptpName: { ...configEnums.TaskType },
  ...TEXTS,
};

/** The Norvane client's own tables with the sample's values added, or its visits and contacts would show no label. */
function clientTable(name: string, sampleTexts: [value: string, text: string][]) {
  return [...(norvaneEnums[1000]?.[name] ?? []), ...sampleTexts.map(([value, text]) => ({ value, text }))];
}

const CLIENT_TABLES = {
  CllType: clientTable('CllType', Object.entries(configEnums.CllType ?? {})),
  CmrshctJob: clientTable(
    'CmrshctJob',
    JOBS.filter(Boolean).map((job) => [job, job]),
  ),
};

export const enumerationRoutes: Route[] = [
  {
    method: 'GET',
    path: 'enum',
    internal: true,
    answer: ({ query }) => {
      const name = parameter(query, 'name') ?? '';
      const texts = Object.hasOwn(ALL_TEXTS, name) ? ALL_TEXTS[name] : undefined;
      if (!texts) throw new Refusal(404, `Énumération inconnue : ${name}`);
      return listAnswer(
        Object.entries(texts).map(([id, text], index) => ({
          '@rel': 'enum',
          id,
          name: text,
          forDisplayOnly: false,
          default: index === 0 && Object.hasOwn(TEXTS, name),
        })),
      );
    },
  },
  // One client firm's own tables, by market; where they are empty the app's own apply.
  { method: 'GET', path: 'norvane-user-env', answer: () => jsonAnswer({ norvaneLang: '1000' }) },
  { method: 'GET', path: 'norvane-language', answer: () => jsonAnswer({ 1000: CLIENT_TABLES }) },
];
