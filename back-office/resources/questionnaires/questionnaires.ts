import { listAnswer } from '../../answers';
import { toList } from '../../lists';
import type { Query } from '../../queries/queryText';
import { customerQuestionnaires } from '../../sample/questionnaires/customerQuestionnaires';
import { visitQuestionnaires } from '../../sample/questionnaires/visitQuestionnaires';
import { SHELVES } from '../../sample/shelves';
import { answerList } from '../recordRoutes';
import type { ApiRequest, Resource } from '../resource';

export const wantedQuestionnaire = ({ records, part }: ApiRequest) =>
  records.wanted('questionnaire', part('id'), 'Questionnaire non trouvé.');

/** Turns the parameter `date` into conditions that keep the questionnaires valid on that day. */
const withValidity = (query: Query): Query =>
  query.flatMap(([key, value]): Query => {
    if (key !== 'date') return [[key, value]];
    return [
      ['valid-from<', value],
      ['valid-until>', value],
    ];
  });

/** The questionnaires of the head office. One that names no `customers` or `shelves` is for all of them. */
export const questionnaires: Resource = {
  name: 'questionnaire',
  key: ['dtb-id', 'uid'],
  sample: () => [...customerQuestionnaires(), ...visitQuestionnaires()],
  // A member that is named here stays out of the answers.
  relations: { formulairejson: { always: 'alone', member: true }, questions: {}, customers: {}, shelves: {} },
  lookups: {
    'cmr-uid': ({ customers }, records) => customers ?? records.all('customer').map((customer) => customer['cmr-uid']),
    'slf-uid': ({ shelves }) => shelves ?? Object.values(SHELVES),
    'valid-from': (questionnaire) => questionnaire['start-date'] ?? '0001-01-01',
    'valid-until': (questionnaire) => questionnaire['end-date'] ?? '9999-12-31',
  },
  routes: [
    {
      method: 'GET',
      path: 'questionnaire',
      answer: (request) => answerList(questionnaires, { ...request, query: withValidity(request.query) }),
    },
    {
      method: 'GET',
      path: 'questionnaire/:id/question',
      answer: (request) => listAnswer(toList(wantedQuestionnaire(request).questions)),
    },
  ],
};
