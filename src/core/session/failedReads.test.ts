import { beforeEach, expect, test, vi } from 'vitest';

const home = 'https://server.example';
const json = (data: unknown) => ({ status: 200, data });
const variable = (value: string) => json({ resource: { value } });

const file = {
  order: { useOnlySubOrder0: true },
  global: { 'google-maps-API-key': 'secret' },
  kpiSector: { powerBIUrl: 'https://reports.example/secret' },
};
const healthy = {
  'OTParam.corvia.json': json(file),
  'Client.Name': variable('DAVELMORE'),
  'usr-uid': variable('101'),
  'current-shelf': variable('1'),
  'user/101': json({ resource: { 'usr-uid': 101 } }),
  'product-catalog': json({ resource: {} }),
};

type Reply = { status: number; data?: unknown } | undefined;
type Changes = Record<string, Reply[]>;

/** Opens the page anew on this device. Gives the function that signs in, or synchronises again, with other answers. */
async function openPage(server = home) {
  vi.resetModules();
  localStorage.setItem('server-url', server);
  await (await import('../connection/connectionManager')).getConnectionManager();
  const { answerOverHttp } = await import('../../../tests/support/unit/answerOverHttp');
  const { loadUserContext } = await import('./userContext');
  const { appStore } = await import('../store/appStore');
  return async (changed: Changes = {}, afterLogin = true) => {
    const requests = answerOverHttp(({ url }) => {
      const [name, replies] = Object.entries(changed).find(([part]) => url.includes(part)) ?? ['', []];
      if (!name) return Object.entries(healthy).find(([part]) => url.includes(part))?.[1] ?? { status: 404 };
      return replies.length > 1 ? replies.shift() : replies[0];
    });
    await loadUserContext(afterLogin);
    const { config, clientName } = appStore.getState().user;
    return { config, clientName, asked: (part: string) => requests.filter(({ url }) => url.includes(part)).length };
  };
}

beforeEach(() => {
  localStorage.clear();
  for (const level of ['error', 'warn'] as const) vi.spyOn(console, level).mockImplementation(() => {});
});

const down = { status: 500 };

test.each<{ lost: string; changed: Changes; has: [boolean, string]; asked: number }>([
  {
    lost: 'the configuration, once',
    changed: { OTParam: [undefined, json(file)] },
    has: [true, 'DAVELMORE'],
    asked: 2,
  },
  { lost: 'the configuration', changed: { OTParam: [down] }, has: [true, 'DAVELMORE'], asked: 3 },
  { lost: 'half of the configuration', changed: { OTParam: [json('{"order"')] }, has: [true, 'DAVELMORE'], asked: 1 },
  { lost: "the client's name", changed: { 'Client.Name': [undefined] }, has: [true, 'DAVELMORE'], asked: 1 },
  {
    lost: 'nothing: the server has no file now',
    changed: { OTParam: [{ status: 404 }] },
    has: [false, 'DAVELMORE'],
    asked: 1,
  },
])('a sign-in goes on with what this device last had when it loses $lost', async ({ changed, has, asked }) => {
  await (await openPage())();
  const session = await (await openPage())(changed);
  expect([session.config.order.useOnlySubOrder0, session.clientName]).toEqual(has);
  expect(session.asked('OTParam')).toBe(asked);
});

test('a synchronisation that cannot read the configuration keeps all of it, and the storage holds no key or open report', async () => {
  const load = await openPage();
  await load();
  const { config } = await load({ OTParam: [down] }, false);
  expect(config.global['google-maps-API-key']).toBe('secret');
  expect(JSON.stringify(Object.values(localStorage))).not.toContain('secret');
});

test('garbage in the storage keeps nobody from signing in', async () => {
  localStorage.setItem('last OTParam.corvia.json', '{"server"');
  const session = await (await openPage())({ OTParam: [down] });
  expect(session.clientName).toBe('DAVELMORE');
});

test("another server's configuration never counts", async () => {
  await (await openPage())();
  const session = await (await openPage('https://other.example'))({ OTParam: [down], 'Client.Name': [down] });
  expect([session.config.order.useOnlySubOrder0, session.clientName]).toEqual([false, '']);
});
