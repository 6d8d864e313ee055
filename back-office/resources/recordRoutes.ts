import { emptyAnswer, listAnswer, Refusal, recordAnswer } from '../answers';
import { findRecords } from '../queries/findRecords';
import { presenter } from '../queries/presentRecord';
import type { Query } from '../queries/queryText';
import type { Fields, ServerRecord } from '../records';
import type { ApiRequest, Resource, Route } from './resource';

/** The members that every new record starts with: its creator may change and delete it, and it is not archived. */
const OWN_RECORD = { '@can-modify': true, '@can-delete': true, deleted: false };

function wantedRecord(resource: Resource, { records, part }: ApiRequest): ServerRecord {
  const record = records.find(resource.name, part('id'));
  if (!record) throw new Refusal(resource.unknownStatus ?? 404, 'Ressource non trouvée.');
  return record;
}

const showOne = (resource: Resource, record: ServerRecord, { query, records }: ApiRequest) =>
  recordAnswer(presenter(resource, query, records, true)(record));

/** One page of the records asked for. `show` turns a stored record into what is sent, where its relations do not. */
export function answerList(
  resource: Resource,
  { query, records, me }: ApiRequest,
  show?: (record: ServerRecord) => Fields,
) {
  const { page, total } = findRecords(resource, query, records, me);
  return listAnswer(page.map(show ?? presenter(resource, query, records, false)), total);
}

/** Adds conditions to a request. */
export const narrowed = (request: ApiRequest, ...conditions: Query): ApiRequest => ({
  ...request,
  query: [...request.query, ...conditions],
});

/** Deletes a record of that kind. `deletable` gives the one that the request names, or refuses. */
export const deletionRoute = (
  name: string,
  deletable: (request: ApiRequest) => ServerRecord,
  path = `${name}/:id/delete`,
): Route => ({
  method: 'POST',
  path,
  answer: (request) => {
    request.records.remove(name, deletable(request)['id-resource']);
    return emptyAnswer();
  },
});

/** The addresses that every kind of record has: list, read, and where it can be written create, change, delete. */
export function recordRoutes(resource: Resource): Route[] {
  const { name, key, keep, routes = [], isInner } = resource;
  if (isInner) return routes;
  const reading: Route[] = [
    { method: 'GET', path: name, answer: (request) => answerList(resource, request) },
    {
      method: 'GET',
      path: `${name}/:id`,
      answer: (request) => showOne(resource, wantedRecord(resource, request), request),
    },
  ];
  const writing: Route[] = keep
    ? [
        {
          method: 'POST',
          path: name,
          answer: (request) => {
            // The number is the server's to give, also when a copy of another record is sent.
            const created = { ...OWN_RECORD, ...keep(request.sent(), request), [key.at(-1) ?? '']: undefined };
            return showOne(resource, request.records.add(name, created), request);
          },
        },
        {
          method: 'POST',
          path: `${name}/:id`,
          answer: (request) => {
            const record = wantedRecord(resource, request);
            const { 'id-resource': id } = record;
            Object.assign(record, keep(request.sent(), request, record), { 'id-resource': id });
            return showOne(resource, record, request);
          },
        },
        deletionRoute(name, (request) => wantedRecord(resource, request)),
      ]
    : [];
  return [...routes, ...reading, ...writing];
}
