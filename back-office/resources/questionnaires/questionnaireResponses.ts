import { listAnswer, Refusal } from '../../answers';
import { toList } from '../../lists';
import type { Fields } from '../../records';
import { sampleResponses } from '../../sample/questionnaires/responses';
import type { ApiRequest, Resource, Route } from '../resource';
import { wantedQuestionnaire } from './questionnaires';

const KIND = 'questionnaire-response';
const IN_PROGRESS = 1;
/** The value types whose answers are stored as numbers: dates, and yes or no. */
const KEPT_AS_NUMBER = [3, 502, 504, 505];

/** The key under which the answers of one customer, or of one visit, are stored. */
function placeOf(request: ApiRequest) {
  return { questionnaire: wantedQuestionnaire(request)['id-resource'], owner: request.part('owner') };
}

function storedResponses(request: ApiRequest): Fields[] {
  const { questionnaire, owner } = placeOf(request);
  return toList(request.records.find(KIND, `${questionnaire},${owner}`)?.responses);
}

/** A record that is sent replaces the one with the same `identity`; the others stay. */
function store(request: ApiRequest, sent: Fields[], identity: string) {
  const all = new Map([...storedResponses(request), ...sent].map((record) => [String(record[identity]), record]));
  const responses = [...all.values()];
  request.records.add(KIND, { ...placeOf(request), responses });
  return listAnswer(responses);
}

function asVisitResponse(sent: Fields, questions: Fields[]): Fields {
  const question = questions.find((one) => one['cllob-uid'] === sent['cllob-uid']);
  const isNumber = sent.value !== undefined && KEPT_AS_NUMBER.includes(Number(question?.['vlt-uid']));
  return {
    ...sent,
    id: `response,${sent['cllob-uid']}`,
    'id-resource': question?.['id-resource'],
    ...(isNumber && { value: Number(sent.value) }),
  };
}

function storeForVisit(request: ApiRequest) {
  const questions = toList(wantedQuestionnaire(request).questions);
  const visit = request.records.find('customer-interaction', request.part('owner'));
  if (visit?.['cll-status'] !== IN_PROGRESS) throw new Refusal(409, "La visite n'est pas en cours.");
  const sent = toList(request.sent().resource).map((record) => asVisitResponse(record, questions));
  return store(request, sent, 'cllob-uid');
}

const routesOf = (path: string, write: Route['answer']): Route[] => [
  { method: 'GET', path, answer: (request) => listAnswer(storedResponses(request)) },
  { method: 'POST', path, answer: write },
];

/** The answers to questionnaires: one record holds all that a customer, or a visit, gave to one of them. */
export const questionnaireResponses: Resource = {
  name: KIND,
  key: ['questionnaire', 'owner'],
  isInner: true,
  sample: (records) => sampleResponses(records.all('customer-interaction')),
  routes: [
    ...routesOf('questionnaire/:id/response/:owner', (request) =>
      store(request, toList(request.sent().resource), 'name'),
    ),
    ...routesOf('questionnaire/:id/response-callreport/:owner', storeForVisit),
  ],
};
