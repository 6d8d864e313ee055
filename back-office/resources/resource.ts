import type { Answer } from '../answers';
import type { Query } from '../queries/queryText';
import type { Fields, RecordKind, Records, ServerRecord } from '../records';
import type { Sessions } from '../sessions';

/** A request to the API, read and signed in. */
export interface ApiRequest {
  /** What stood in the path where the route has a name with ":". */
  part: (name: string) => string;
  /** The server as the client names it: "http://localhost:8080". */
  origin: string;
  query: Query;
  /** The body as it came: JSON, a form or XML. */
  body: string;
  /** The record that the body holds, out of its envelope. */
  sent: () => Fields;
  /** `usr-uid` of the signed-in user; empty text where no sign-in is asked for. */
  me: string;
  records: Records;
  sessions: Sessions;
}

/** One address that is answered. */
export interface Route {
  method: 'GET' | 'POST';
  /** Below "/v1.1/", or with `internal` below "/internal/": "customer/:id/scores". */
  path: string;
  internal?: true;
  /** Answers before the sign-in. */
  open?: true;
  answer: (request: ApiRequest) => Answer;
}

/** Records that travel inside another one when `fields` asks for them. */
export interface Relation {
  /** Asked for or not: on every record, or only where one record is read by its id. */
  always?: true | 'alone';
  /** They stand in a member of their own, not in `resource`. */
  member?: true;
  /** Where they come from; without it they are kept in the record, under the relation's name. */
  read?: (record: ServerRecord, records: Records) => unknown;
}

/** One kind of record and everything that the API offers for it. */
export interface Resource extends RecordKind {
  relations?: Record<string, Relation>;
  /** What a query may filter and sort by though the record has no such member; a list matches by any element. */
  lookups?: Record<string, (record: ServerRecord, records: Records) => unknown>;
  /** Parameters that choose no records. */
  ignored?: string[];
  /** Order of a list without `sort`, where it is not the order in which the records were added. */
  defaultOrder?: string;
  /** Turns what a client sends into what is kept; without it nothing can be written. */
  keep?: (sent: Fields, request: ApiRequest, before?: ServerRecord) => Fields;
  /** Only `routes` lead to these records; they have no addresses of their own. */
  isInner?: true;
  /** Status for an id that is none of its records'; 404 without it. */
  unknownStatus?: 400;
  routes?: Route[];
}
