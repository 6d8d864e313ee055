import { afterAll, beforeAll, beforeEach } from 'vitest';
import type { BackOffice } from './backOffice';
import { toList } from './lists';
import type { Fields } from './records';
import { type RunningServer, startServer } from './server';

interface TestAnswer {
  status: number;
  /** The header that counts the matches on all pages. */
  total: string | null;
  json: Fields;
  /** The body's `resource`: a record, or the envelope of a list. */
  resource: Fields;
}

interface TestClient {
  url: string;
  office: BackOffice;
  signIn: (login: string, password?: string) => Promise<TestAnswer>;
  /** Reads a path below "/v1.1/", or with a record posts it there. */
  ask: (path: string, record?: Fields) => Promise<TestAnswer>;
}

/** The records of a list answer. */
export const listed = (answer: TestAnswer): Fields[] => toList(answer.resource.resource);

/** A back office for the test file that calls it, asked over HTTP; each test begins signed in as "demo". */
export function startTestClient(): TestClient {
  let server: RunningServer;
  let token = '';

  async function send(path: string, body?: string): Promise<TestAnswer> {
    const response = await fetch(`${server.url}/v1.1/${path}`, {
      method: body === undefined ? 'GET' : 'POST',
      headers: { Authorization: `Bearer ${token}` },
      body,
    });
    const json = JSON.parse((await response.text()) || '{}') as Fields;
    const resource = (json.resource ?? {}) as Fields;
    return { status: response.status, total: response.headers.get('x-total-count'), json, resource };
  }

  const signIn = async (login: string, password = 'corvia') => {
    const form = `grant_type=password&password=${password}&username=${encodeURIComponent(login)}`;
    const answer = await send('token?format=json', form);
    if (answer.json.access_token) token = String(answer.json.access_token);
    return answer;
  };

  beforeAll(async () => {
    server = await startServer({ port: 0 });
  });
  beforeEach(async () => {
    server.office.restore();
    await signIn('demo');
  });
  afterAll(() => server.close());

  return {
    get url() {
      return server.url;
    },
    get office() {
      return server.office;
    },
    signIn,
    ask: (path, record) => send(path, record && JSON.stringify({ resource: record })),
  };
}
