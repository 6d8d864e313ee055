// @vitest-environment node
import { afterAll, beforeAll, beforeEach, describe, expect, test } from 'vitest';
import { createBackOffice } from './backOffice';
import { toList } from './lists';
import type { Fields } from './records';
import { type RunningServer, startServer } from './server';

let server: RunningServer;
let token = '';

beforeAll(async () => {
  server = await startServer({ port: 0 });
});
afterAll(() => server.close());
beforeEach(async () => {
  server.office.restore();
  token = String((await signIn('demo')).json.access_token);
});

async function send(path: string, body?: string, headers: Record<string, string> = {}) {
  const response = await fetch(`${server.url}${path}`, { method: body === undefined ? 'GET' : 'POST', headers, body });
  const text = await response.text();
  const json = text.startsWith('{') ? (JSON.parse(text) as Fields) : {};
  return { status: response.status, headers: response.headers, text, json };
}

const signIn = (username: string, password = 'corvia') =>
  send('/v1.1/token?format=json', `grant_type=password&password=${password}&username=${encodeURIComponent(username)}`);

const ask = (path: string, record?: Fields) =>
  send(`/v1.1/${path}`, record && JSON.stringify({ resource: record }), { Authorization: `Bearer ${token}` });

/** The page of a list answer as it was sent: an array, one object or nothing. */
const page = (answer: { json: Fields }) => (answer.json.resource as Fields).resource;
const names = (answer: { json: Fields }) => toList(page(answer)).map((record) => record.name);

describe('a query', () => {
  const CUSTOMERS = 'fields=+cmr-shelf&deleted=0&is-customer=1';

  test.each([
    ['finds a part of a name in any case', 'name=%25ÉPICERIE%20no%C3%ABl%25', ["L'Épicerie Noël & Fils"]],
    ['finds an "&" that is encoded', 'name=%25No%C3%ABl%20%26%20F%25', ["L'Épicerie Noël & Fils"]],
    ['finds a "%" of the name', 'name=100%20%25%25%20Bio%25', ['100 % Bio Grenoble']],
    ['keeps a bare "%" as a wildcard', 'code=C00100%&sort=name&count=1', ['100 % Bio Grenoble']],
    [
      'takes a repeated key as any of the values',
      'code=C001003&code=C001001&sort=-name',
      ["L'Épicerie Noël & Fils", '100 % Bio Grenoble'],
    ],
    [
      'compares with a sign in the key, the bound included',
      'cmr-uid%3E=1002&cmr-uid<=1002',
      ['Halles Bellerive Lyon Part-Dieu'],
    ],
    ['finds nobody by a code that nobody has', 'code=9999999999', []],
    ['leaves out who left the shelf', 'slf-uid=1&code=C001007', []],
    ['takes values in quotes', "code='C001003'", ['100 % Bio Grenoble']],
  ])('%s', async (_what, query, expected) => {
    expect(names(await ask(`customer?${CUSTOMERS}&${query}&format=json`))).toEqual(expected);
  });

  test('sends one match as an object, several as an array, none not at all, with the total in a header', async () => {
    const all = await ask('customer?slf-uid=1&count=24');
    const total = Number(all.headers.get('x-total-count'));
    expect(page(all)).toHaveLength(24);
    expect(total).toBeGreaterThan(1000);

    const last = await ask(`customer?slf-uid=1&count=24&offset=${total - 1}`);
    expect(page(last)).toMatchObject({ '@rel': 'customer' });
    expect(last.headers.get('x-total-count')).toBe(String(total));

    const none = await ask('customer?code=9999999999');
    expect(none.json).toEqual({ resource: {} });
    expect(none.headers.get('x-total-count')).toBe('0');
  });

  test('sorts by related records, and by a second field where the first is equal', async () => {
    const customers = toList(
      page(await ask('customer?slf-uid=1&prospect=0&fields=+cmr-shelf&sort=-potential.weight,+name&count=300')),
    );
    const rows = customers.map((customer) => {
      const link = toList(customer.resource).find((related) => related['@rel'] === 'cmr-shelf');
      return { weight: Number(toList(link?.resource)[0]?.weight), name: String(customer.name) };
    });
    const { compare } = new Intl.Collator('fr');
    expect(rows).toEqual([...rows].sort((a, b) => b.weight - a.weight || compare(a.name, b.name)));
    expect(rows[0]?.weight).toBe(5);
  });

  test('knows the signed-in user as "Me"', async () => {
    const visits = toList(page(await ask('customer-interaction?usr-uid=Me&count=50')));
    expect(new Set(visits.map((visit) => visit['usr-uid']))).toEqual(new Set([101]));
  });

  test('adds relations with "+", restricts without it, and refuses an unknown relation', async () => {
    const full = (await ask('customer/1001?fields=+cmr-type,%2Bcustomer-addresses')).json.resource as Fields;
    expect(toList(full.resource).map((related) => related['@rel'])).toEqual(['cmr-type', 'cmr-info']);
    expect(full['customer-addresses']).toHaveLength(2);

    const short = (await ask('customer/1001?fields=code')).json.resource as Fields;
    expect(short).toMatchObject({ code: 'C001001', '@can-order': 'true' });
    expect(short).not.toHaveProperty('name');

    expect((await ask('customer/1001?fields=+nothing-known')).status).toBe(400);
  });
});

describe('a session', () => {
  test.each([
    ['nobody', 'corvia', 'InvalidOp'],
    ['demo', 'wrong', 'InvalidPassword'],
    ['bloque', 'corvia', 'UserLocked'],
  ])('refuses %s with %s', async (login, password, error) => {
    const refused = await signIn(login, password);
    expect([refused.status, refused.json.error]).toEqual([400, `invalid_grant-BadCredentials_${error}`]);
  });

  test('ends by sign-out or by the office, and then answers 401', async () => {
    await ask(`session/${token}/delete`, {});
    expect((await ask('user/101')).status).toBe(401);

    token = String((await signIn('demo')).json.access_token);
    expect((await ask('user/101')).status).toBe(200);
    server.office.endTokens();
    expect((await ask('user/101')).status).toBe(401);
  });

  test('keeps a shelf for each user', async () => {
    await ask('variables/OT.User.current-shelf?format=json', { value: '2' });
    expect((await ask('variables/ot.user.current-shelf')).json.resource).toMatchObject({ value: '2' });
    token = String((await signIn('rayons')).json.access_token);
    expect((await ask('variables/OT.User.current-shelf')).json.resource).toMatchObject({ value: '' });
  });
});

describe('a write', () => {
  test('a contact is created with its customer, changed and deleted', async () => {
    const link = { 'slf-uid': '1', 'cmr-uid': '1001' };
    const created = (await ask('contact?fields=+cmr-shelf', { 'last-name': 'Essai', 'cmr-shelf': link })).json
      .resource as Fields;
    expect(created['cmr-shelf']).toMatchObject({ 'slf-uid': 1, 'cmr-name': "L'Épicerie Noël & Fils" });

    await ask(`contact/${created['id-resource']}`, { ...created, 'last-name': 'Autre' });
    const found = await ask('contact?last-name=autre&cmr-uid=1001&deleted=0');
    expect(page(found)).toMatchObject({ 'id-resource': created['id-resource'] });

    await ask(`contact/${created['id-resource']}/delete`, {});
    expect((await ask(`contact/${created['id-resource']}`)).status).toBe(404);
  });

  test('a customer list holds exactly the customers sent, whether one, several or none', async () => {
    const id = ((await ask('customer-bag', { name: 'Essai' })).json.resource as Fields)['id-resource'];
    for (const customers of [{ 'cmr-uid': 1001 }, [{ 'cmr-uid': 1002 }, { 'cmr-uid': 1003 }], undefined]) {
      const stored = (await ask(`customer-bag/${id}`, { name: 'Essai', resource: customers })).json.resource as Fields;
      expect(toList(stored.resource).map((customer) => customer['cmr-uid'])).toEqual(
        toList(customers).map((customer) => customer['cmr-uid']),
      );
    }
  });

  test('a newly declared stratum takes over from the former one of its family only', async () => {
    const read = async () => toList(page(await ask('customer-category?cmr-uid=1001&slf-uid=1')));
    const declared = (strata: Fields[]) => strata.filter((stratum) => stratum.declared);
    const before = await read();
    const [former] = declared(before);
    const next = before.find((one) => one['prdfa-uid'] === former?.['prdfa-uid'] && !one.declared) as Fields;

    await ask(`customer-category/${next['id-resource']}`, { ...next, declared: true });
    const after = declared(await read()).map((stratum) => stratum['id-resource']);
    expect(after).toContain(next['id-resource']);
    expect(after).not.toContain(former?.['id-resource']);
    expect(after).toHaveLength(declared(before).length);
  });
});

describe('a test', () => {
  test('makes an answer fail, so many times, and sees what was asked', async () => {
    server.office.fail('GET /v1.1/retailer', { status: 503, times: 1 });
    expect((await ask('retailer?count=1')).status).toBe(503);
    expect((await ask('retailer?count=1')).status).toBe(200);
    expect(server.office.requests.at(-1)).toMatchObject({ method: 'GET', path: '/v1.1/retailer', query: 'count=1' });
  });

  test('holds an answer until it lets it go', async () => {
    let release = () => {};
    server.office.delay(
      /retailer/,
      new Promise<void>((resolve) => {
        release = resolve;
      }),
    );
    let isAnswered = false;
    const answer = ask('retailer?count=1').then(() => {
      isAnswered = true;
    });
    await ask('customer-type');
    expect(isAnswered).toBe(false);
    release();
    await answer;
  });
});

test('a page of another origin may ask with its headers and read the totals', async () => {
  const asked = await fetch(`${server.url}/v1.1/customer`, { method: 'OPTIONS' });
  expect(asked.status).toBe(200);
  expect(asked.headers.get('access-control-allow-headers')).toMatch(/Ot-User-Agent.*Authorization/);
  expect(asked.headers.get('access-control-expose-headers')).toBe('x-total-count');
});

test('the sample data is the same at every start', () => {
  const everything = () => {
    const { records } = createBackOffice();
    return ['customer', 'contact', 'note', 'customer-interaction', 'product'].map((name) => records.all(name));
  };
  expect(everything()).toEqual(everything());
});
