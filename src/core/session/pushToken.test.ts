import { beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list, record } from '../../../tests/support/unit/answerRequests';
import { hostBridge } from '../connection/hostBridge';
import { loadUserContext } from './userContext';

vi.mock('../connection/hostBridge', () => ({ hostBridge: { GetFirebaseToken: vi.fn() } }));

const askHost = vi.mocked(hostBridge?.GetFirebaseToken ?? vi.fn());
const android = 'Mozilla/5.0 (Linux; Android 14)';

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
  askHost.mockReset().mockResolvedValue('secret-token');
});

const on = { notification: { showModule: true } };

test.each([
  [
    'registers for push messages when notifications are switched on',
    true,
    on,
    android,
    ['Proto.Device {"token":"secret-token"}'],
  ],
  ['does not register without a configuration file', true, undefined, android, []],
  ['does not register again after a replication', false, on, android, []],
  ['does not register on Windows', true, on, 'Mozilla/5.0 (Windows NT 10.0)', []],
])('a tablet %s', async (_, afterLogin, file, device, registered) => {
  vi.spyOn(navigator, 'userAgent', 'get').mockReturnValue(device);
  const requests = answerRequests({
    'OTParam.corvia.json': { data: file },
    'variables/ot.user.usr-uid': record({ value: '101' }),
    variables: record({ value: '' }),
    'user/101': record({ 'usr-uid': 101 }),
    'product-catalog?': list(),
  });
  await loadUserContext(afterLogin);
  await new Promise((done) => setTimeout(done));
  expect(requests.filter((request) => request.startsWith('Proto.Device'))).toEqual(registered);
  expect(askHost.mock.calls).toEqual(registered.map(() => ['101']));
});
