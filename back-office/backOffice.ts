import type { IncomingMessage, ServerResponse } from 'node:http';
import type { Duplex } from 'node:stream';
import { type Answer, emptyAnswer, jsonAnswer, Refusal } from './answers';
import { Inboxes } from './inbox/Inboxes';
import { answerInboxRequest, INBOX_SERVICE } from './inbox/inboxService';
import { acceptInboxSocket } from './inbox/inboxSocket';
import { parameter, readQuery } from './queries/queryText';
import { type Fields, Records } from './records';
import { resources, routes } from './resources/allResources';
import { routeFinder } from './routing';
import { sendAnswer } from './sendAnswer';
import { Sessions } from './sessions';
import { type Failure, type RequestPattern, type SeenRequest, Traffic } from './traffic';

export interface BackOffice {
  /** Answers a request to the API; false when the path is none of the API's and a page may be meant. */
  handle: (request: IncomingMessage, response: ServerResponse) => boolean;
  /** Answers a request to open a socket; false when the path is none of the API's. */
  upgrade: (request: IncomingMessage, line: Duplex, head: Buffer) => boolean;
  /** The contents of the inbox service: `inboxes.of(101).deliver({ body })`. */
  inboxes: Inboxes;
  /** All records, to read and to change: `records.find('customer', 1001)`. */
  records: Records;
  /** The latest requests, oldest first. */
  requests: readonly SeenRequest[];
  /** The requests whose answer a `delay` holds right now. */
  held: ReadonlySet<SeenRequest>;
  /** Ends every session: the next request of each client answers 401. */
  endTokens: () => void;
  /** Holds the answers to these requests for some milliseconds, or until a promise settles. */
  delay: (pattern: RequestPattern, wait: number | Promise<unknown>) => void;
  /** Answers these requests with a failure, always or so many times. */
  fail: (pattern: RequestPattern, failure: Failure) => void;
  /** Takes back every delay and failure. */
  restore: () => void;
}

/** Lets pages of another origin send requests and read the totals. */
const SHARED_HEADERS = {
  'Access-Control-Allow-Origin': '*',
  'Access-Control-Allow-Methods': 'GET, POST, PATCH, OPTIONS',
  'Access-Control-Allow-Headers':
    'Content-Type, Ot-User-Agent, Access-Control-Allow-Origin, Authorization, Cache-Control, Pragma, Expires, Novu-API-Version, Novu-Client-Version',
  'Access-Control-Expose-Headers': 'x-total-count',
  'Access-Control-Max-Age': '600',
  'Cache-Control': 'no-store',
  // Opened as a page, a document that a user sent would run its scripts on the app's own origin.
  'Content-Security-Policy': 'sandbox',
};

async function readBody(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  return Buffer.concat(chunks).toString();
}

function sentRecord(body: string): Fields {
  try {
    const { resource } = JSON.parse(body) as { resource?: unknown };
    if (typeof resource === 'object' && resource !== null && !Array.isArray(resource)) return resource as Fields;
  } catch {
    // Refused below, like a body that holds no record.
  }
  throw new Refusal(400, 'Requête illisible.');
}

/** The maker's server with sample data in memory: the same at every start, dates relative to today. */
export function createBackOffice(): BackOffice {
  const records = new Records(resources);
  const sessions = new Sessions(records);
  const inboxes = new Inboxes();
  const traffic = new Traffic();
  const findRoute = routeFinder(resources, routes);

  async function answerRequest(request: IncomingMessage, path: string, queryText: string): Promise<Answer> {
    const method = request.method ?? 'GET';
    if (method === 'OPTIONS') return emptyAnswer();
    const body = await readBody(request);
    const failure = await traffic.pass({ method, path, query: queryText, body });
    if (failure) return failure;

    const query = readQuery(queryText);
    const token = request.headers.authorization?.replace(/^Bearer /, '') ?? parameter(query, 'access-token');
    if (path.startsWith(INBOX_SERVICE)) return answerInboxRequest(inboxes, { method, path, query, body, token });

    const found = findRoute(method, path);
    const me = sessions.user(token);
    if (me === undefined && !found?.route.open) throw new Refusal(401, 'Session terminée.');
    if (!found) throw new Refusal(404, 'Ressource non trouvée.');
    const sent = () => sentRecord(body);
    const origin = `http://${request.headers.host}`;
    return found.route.answer({ part: found.part, origin, query, body, sent, me: me ?? '', records, sessions });
  }

  async function respond(request: IncomingMessage, response: ServerResponse, path: string, query: string) {
    const answer = await answerRequest(request, path, query).catch((error: unknown) => {
      if (error instanceof Refusal) return error.answer;
      console.error(error);
      return jsonAnswer({ resource: { prompt: 'Erreur du serveur.' } }, 500);
    });
    sendAnswer(request, response, { ...answer, headers: { ...SHARED_HEADERS, ...answer.headers } });
  }

  return {
    handle: (request, response) => {
      const [path = '', ...query] = (request.url ?? '').split('?');
      if (!/^\/(v1\.1|internal|inbox-service)(\/|$)/.test(path)) return false;
      void respond(request, response, path, query.join('?'));
      return true;
    },
    upgrade: (request, line, head) => acceptInboxSocket(inboxes, request, line, head),
    inboxes,
    records,
    requests: traffic.requests,
    held: traffic.held,
    endTokens: () => sessions.endAll(),
    delay: (pattern, wait) => traffic.delay(pattern, wait),
    fail: (pattern, failure) => traffic.fail(pattern, failure),
    restore: () => traffic.restore(),
  };
}
