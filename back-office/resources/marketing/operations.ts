import { listAnswer, oneOrMany, Refusal, recordAnswer } from '../../answers';
import { toList } from '../../lists';
import { findRecords } from '../../queries/findRecords';
import { presenter } from '../../queries/presentRecord';
import { parameter } from '../../queries/queryText';
import type { Fields, ServerRecord } from '../../records';
import { samplePromotions } from '../../sample/marketing/promotions';
import { sampleTrainings } from '../../sample/marketing/trainings';
import type { ApiRequest, Resource } from '../resource';
import { contractsOn, freePlaces, isTraining, seenBy, shownItem } from './marketingRules';

function shown(operation: ServerRecord, request: ApiRequest, alone: boolean): Fields {
  const { query, records } = request;
  const fields = parameter(query, 'fields') ?? '';
  const cmrUid = parameter(query, 'cmr-uid');
  const contracts = contractsOn(operation, records)
    .filter((contract) => !cmrUid || contract['cmr-uid'] === Number(cmrUid))
    .map((contract) => ({ ...seenBy(request, contract), items: undefined }));
  const places = isTraining(operation) && { 'place-disponible': freePlaces(operation, records) };
  const items = toList(operation.items).map((item) => shownItem(item, fields.includes('+products')));
  const record = presenter(operations, query, records, alone)({ ...operation, ...places, 'mko-contract': contracts });
  return fields.includes('+items') ? { ...record, items: oneOrMany(items) } : record;
}

function matches({ query, records, me }: ApiRequest, areTrainings: boolean) {
  return findRecords(operations, [...query, ['planning', areTrainings ? '1' : '0']], records, me);
}

function list(request: ApiRequest) {
  // Only promotions are asked for by their status alone.
  const areTrainings = !parameter(request.query, 'status') || parameter(request.query, 'planning') === '1';
  const { page, total } = matches(request, areTrainings);
  return listAnswer(
    page.map((operation) => shown(operation, request, false)),
    total,
  );
}

/** The Norvane client's own view of the same trainings, in which some fields have a prefix. */
function clientTrainings(request: ApiRequest) {
  const { page, total } = matches(request, true);
  const asClientRecord = (training: ServerRecord) => {
    const record = shown(training, request, false);
    for (const field of ['name', 'version', 'present-start-date', 'present-end-date']) {
      record[`mko-${field}`] = record[field];
      delete record[field];
    }
    return { ...record, '@rel': 'norvane-formation' };
  };
  return listAnswer(page.map(asClientRecord), total);
}

/** What the maker offers to his customers: promotions and trainings. */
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
        const operation = request.records.find('mko-operation', request.part('id'));
        if (!operation) throw new Refusal(404, 'Opération non trouvée.');
        return recordAnswer(shown(operation, request, true));
      },
    },
  ],
};
