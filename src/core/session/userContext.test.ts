import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list, record, refusal } from '../../../tests/support/unit/answerRequests';
import { appStore } from '../store/appStore';
import { resetUserAfterLogout } from '../store/userSlice';
import { savePushToken } from './pushToken';
import { loadUserContext } from './userContext';

const shelf = (uid: number) => ({ '@rel': 'shelf', 'slf-uid': uid, name: `Rayon ${uid}` });
const position = { '@rel': 'user-position', name: 'Chef de secteur' };

const server = (current: string, ...shelves: object[]) => ({
  'variables/Client.Name': record({ value: 'BREVAL' }),
  'variables/OT.User.current-shelf': record({ value: current }),
  'variables/ot.user.usr-uid': record({ value: '101' }),
  'user/101': record({ 'usr-uid': 101, resource: shelves.length ? [...shelves, position] : position }),
  'product-catalog?': list(),
});

const user = () => appStore.getState().user;

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
});

afterEach(() => {
  appStore.dispatch(resetUserAfterLogout());
});

test.each([
  ['one shelf, whatever the variable says', server('3', shelf(1)), 1],
  ['the shelf that the variable names', server('12', shelf(1), shelf(12), shelf(3)), 12],
  ['none when the variable names another one', server('99', shelf(1), shelf(12)), undefined],
  ['the first without a variable', server('', shelf(7), shelf(12)), 7],
  ['none without shelves', server('1'), undefined],
])('after signing in the user works on %s', async (_, answers, selected) => {
  answerRequests(answers);
  const context = await loadUserContext(true);
  expect(context).toMatchObject({ 'usr-uid': 101, 'mtl-current-shelf': { value: expect.any(String) } });
  expect(user()).toMatchObject({ usrUid: '101', clientName: 'BREVAL', user: { 'usr-uid': 101 } });
  expect(user().selectedShelf['slf-uid']).toBe(selected);
});

test("the installation's configuration is there before the first screen", async () => {
  answerRequests({ ...server('', shelf(1)), 'OTParam.corvia.json': { data: { messaging: { showModule: true } } } });
  await loadUserContext(true);
  expect(user().config.messaging.showModule).toBe(true);
  answerRequests(server('', shelf(1)));
  await loadUserContext(false);
  expect(user().config.messaging.showModule).toBe(false);
});

test('only an unreadable user or shelf stops the sign-in', async () => {
  answerRequests({ ...server('', shelf(1)), 'product-catalog?': refusal(500), 'variables/Client.Name': refusal(500) });
  await expect(loadUserContext(true)).resolves.toBeDefined();
  answerRequests({ ...server(''), 'user/101': refusal(404), 'variables/OT.User.current-shelf': refusal(500) });
  await expect(loadUserContext(true)).rejects.toThrow('Refused 404');
  answerRequests({ ...server(''), 'variables/ot.user.usr-uid': record({ value: '' }) });
  await expect(loadUserContext(true)).rejects.toThrow();
});

test('the Norvane client gets its own enumerations in place of the catalogues', async () => {
  const requests = answerRequests({
    ...server('', shelf(1)),
    'variables/Client.Name': record({ value: 'NORVANE' }),
    'norvane-user-env': { data: { norvaneLang: '5000' } },
    'norvane-language': { data: {} },
  });
  await loadUserContext(true);
  expect(appStore.getState().norvane.market).toBe('5000');
  expect(requests.filter((path) => path.startsWith('product-catalog'))).toEqual([]);
});

test('the push token reaches the server and stays out of the log', async () => {
  const logs = (['error', 'info', 'log', 'warn'] as const).map((level) =>
    vi.spyOn(console, level).mockImplementation(() => {}),
  );
  const requests = answerRequests({ 'Proto.Device': {} });
  await savePushToken('secret-token');
  answerRequests({});
  await savePushToken('secret-token');
  expect(requests).toEqual(['Proto.Device {"token":"secret-token"}']);
  expect(user().deviceToken).toBe('secret-token');
  expect(JSON.stringify(logs.flatMap((log) => log.mock.calls))).not.toContain('secret-token');
});
