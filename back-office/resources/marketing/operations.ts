/*
 * Lists promotions and trainings, which are one kind of record told apart by `planning`, and shows
 * single ones. Each answer goes through `shown`, which adds the contracts as this user sees them
 * and, for a training, the free places. The client's own list reuses that result and renames some
 * of its fields.
 */
import { oneOrMany, recordAnswer } from '../../answers';
import { toList } from '../../lists';
import { presenter } from '../../queries/presentRecord';
import { asksFor, parameter } from '../../queries/queryText';
import type { Fields, ServerRecord } from '../../records';
import { samplePromotions } from '../../sample/marketing/promotions';
import { sampleTrainings } from '../../sample/marketing/trainings';
import { answerList, narrowed } from '../recordRoutes';
import type { ApiRequest, Resource } from '../resource';
import { contractsOn, freePlaces, isTraining, seenBy, shownItem } from './marketingRules';

function shown(operation: ServerRecord, request: ApiRequest, alone: boolean): Fields {
  const { query, records } = request;
  const cmrUid = parameter(query, 'cmr-uid');
  // Without a customer in the query, the contracts of all customers are kept. Their items are set
  // to undefined, which JSON leaves out.
  const contracts = contractsOn(operation, records)
    .filter((contract) => !cmrUid || contract['cmr-uid'] === Number(cmrUid))
    .map((contract) => ({ ...seenBy(request, contract), items: undefined }));
  // For a promotion this is `false`, and spreading that adds no member.
  const places = isTraining(operation) && { 'place-disponible': freePlaces(operation, records) };
  // Products are left out of the items unless the query asks for '+products'.
  const items = toList(operation.items).map((item) => shownItem(item, asksFor(query, '+products')));
  const record = presenter(operations, query, records, alone)({ ...operation, ...places, 'mko-contract': contracts });
  return asksFor(query, '+items') ? { ...record, items: oneOrMany(items) } : record;
}

/**
 * The kind is imposed through `planning`, so a list does not mix trainings with promotions.
 */
const answerOperations = (request: ApiRequest, areTrainings: boolean, show: (operation: ServerRecord) => Fields) =>
  answerList(operations, narrowed(request, ['planning', areTrainings ? '1' : '0']), show);

/**
 * `status=1` gives promotions, `planning=1&status=1` gives trainings, and a query without a status
 * gives trainings too.
 */
function list(request: ApiRequest) {
  // A query by status alone is always for promotions.
  const areTrainings = !parameter(request.query, 'status') || parameter(request.query, 'planning') === '1';
  return answerOperations(request, areTrainings, (operation) => shown(operation, request, false));
}

/** The Norvane client's own view of the same trainings, in which some fields have a prefix. */
function clientTrainings(request: ApiRequest) {
  return answerOperations(request, true, (training) => {
    // `shown` builds a new object, so renaming and deleting fields here leaves the stored training
    // untouched.
    const record = shown(training, request, false);
    for (const field of ['name', 'version', 'present-start-date', 'present-end-date']) {
      record[`mko-${field}`] = record[field];
      delete record[field];
    }
    return { ...record, '@rel': 'norvane-formation' };
  });
}

/** The maker's offers to his customers: promotions and trainings. */
export const operations: Resource = {
  name: 'mko-operation',
  key: ['dtb-id', 'mko-uid'],
  isInner: true,
  sample: (records) => [...samplePromotions(records), ...sampleTrainings()],
  lookups: { 'cmr-uid': (operation) => operation['offered-to'] },
  relations: { 'mko-contract': { member: true }, items: { member: true }, products: { member: true } },
  routes: [
    { method: 'GET', path: 'mko-operation', answer: list },
    { method: 'GET', path: 'norvane-formation', answer: clientTrainings },
    {
      method: 'GET',
      path: 'mko-operation/:id',
      answer: (request) => {
        const operation = request.records.wanted('mko-operation', request.part('id'), 'Opération non trouvée.');
        // The last argument tells the presenter that the record is shown alone; the lists pass
        // false.
        return recordAnswer(shown(operation, request, true));
      },
    },
  ],
};
