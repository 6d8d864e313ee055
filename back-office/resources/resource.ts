import type { Answer } from '../answers';
import type { Query } from '../queries/queryText';
import type { Fields, RecordKind, Records, ServerRecord } from '../records';
import type { Sessions } from '../sessions';

/** A request to the API, read and signed in. */
export interface ApiRequest {
  /** The piece of the path that stands where the route has this name after a ":". */
  part: (name: string) => string;
  /** The server as the client names it: "http://localhost:8080". */
  origin: string;
  query: Query;
  /** The body as it came: JSON, a form or XML. */
  body: string;
  /** The record in the body, without its envelope. */
  sent: () => Fields;
  /** `usr-uid` of the signed-in user; empty text where no sign-in is asked for. */
  me: string;
  records: Records;
  sessions: Sessions;
}

/** An address that the API answers. */
export interface Route {
  method: 'GET' | 'POST';
  /** Below "/v1.1/", or with `internal` below "/internal/": "customer/:id/scores". */
  path: string;
  internal?: true;
  /** Answers without a sign-in. */
  open?: true;
  answer: (request: ApiRequest) => Answer;
}

/** Records that travel inside another one when `fields` asks for them. */
export interface Relation {
  /** Embeds the records even when nobody asks: in every answer, or only where one record is read by its id. */
  always?: true | 'alone';
  /** Puts the records into a member of their own, not into `resource`. */
  member?: true;
  /** Finds the records; without it they are stored in the record itself, under the relation's name. */
  read?: (record: ServerRecord, records: Records) => unknown;
}

/** One kind of record and everything that the API offers for it. */
export interface Resource extends RecordKind {
  relations?: Record<string, Relation>;
  /** Values that a query may filter and sort by though the record has no such member; a list matches by any element. */
  lookups?: Record<string, (record: ServerRecord, records: Records) => unknown>;
  /** Parameters that do not filter the records. */
  ignored?: string[];
  /** Order of a list without `sort`, where it is not the order in which the records were added. */
  defaultOrder?: string;
  /** Turns what a client sends into what is kept; without it nothing can be written. */
  keep?: (sent: Fields, request: ApiRequest, before?: ServerRecord) => Fields;
  /** Only `routes` lead to these records; they have no addresses of their own. */
  isInner?: true;
  /** The status for an unknown id; 404 when missing. */
  unknownStatus?: 400;
  routes?: Route[];
}
