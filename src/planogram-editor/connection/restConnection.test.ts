import { beforeEach, describe, expect, test, vi } from 'vitest';
import { heldBack } from '../../../tests/support/heldBack';
import { type Answer, fakeServer, type ReceivedRequest } from '../../../tests/support/unit/fakeServer';
import { briselNotify } from '../controls/BriselToast';
import { hostMessenger } from '../frame/hostMessenger';
import { DelegateTokenConnection, EmbeddedServiceConnection, UserAuthConnexion } from './connectionKinds';

vi.mock('../controls/BriselToast', () => ({ briselNotify: vi.fn() }));

const server = 'https://server.example';
let validToken: string;

/** Accepts only the valid token, and hands out a new one for the right password. */
const strictServer = ({ url, headers, body }: ReceivedRequest): Answer => {
  if (url.includes('/token?')) {
    if (!body?.includes('password=s%26cret')) return [400, { error: 'invalid_grant' }];
    validToken = 'T2';
    return [200, { access_token: validToken }];
  }
  if (url.includes('/missing')) return [404];
  return headers.Authorization === `Bearer ${validToken}` ? [200, { resource: url }] : [401];
};

const signedIn = (password?: string) => {
  const connexion = new UserAuthConnexion({ serverUrl: server, login: 'ana', accessToken: 'T1' });
  connexion.password = password;
  return connexion;
};

beforeEach(() => {
  validToken = 'T2';
  vi.mocked(briselNotify).mockReset();
  vi.spyOn(console, 'info').mockImplementation(() => undefined);
});

describe('a refused token', () => {
  test('is renewed once for all requests that it stopped, and each of them is sent again', async () => {
    const { requests, urls } = fakeServer(strictServer);
    const connexion = signedIn('s&cret');
    await Promise.all(['a', 'b', 'c'].map((path) => connexion.json.get(path)));
    expect(urls().filter((url) => url.includes('/token'))).toHaveLength(1);
    expect(requests).toHaveLength(7);
    expect(briselNotify).not.toHaveBeenCalled();
  });

  test('is renewed by the host that owns it, and the request keeps its body', async () => {
    const { requests } = fakeServer(strictServer);
    vi.spyOn(hostMessenger, 'renewToken').mockResolvedValue('T2');
    const connexion = new DelegateTokenConnection(server, 'T1');
    await connexion.json.post('planogram2/0,12', { name: 'Été' });
    expect(requests.map(({ headers, body }) => [headers.Authorization, body])).toEqual([
      ['Bearer T1', '{"name":"Été"}'],
      ['Bearer T2', '{"name":"Été"}'],
    ]);
  });

  test('stays when the host has no new one, and the user reads why', async () => {
    fakeServer(strictServer);
    vi.spyOn(hostMessenger, 'renewToken').mockRejectedValue(new Error('Mot de passe incorrect'));
    const connexion = new DelegateTokenConnection(server, 'T1');
    await expect(connexion.json.get('a')).rejects.toThrow();
    expect(connexion.accessToken).toBe('T1');
    expect(briselNotify).toHaveBeenCalledExactlyOnceWith('error', 'Mot de passe incorrect');
  });

  test('without a password means signing in again', async () => {
    fakeServer(strictServer);
    const connexion = signedIn();
    await expect(connexion.json.get('a')).rejects.toThrow('Votre session est expirée');
    expect(connexion.connected).toBe(false);
  });

  test('with a password that the server no longer takes means signing in again, and that password is not sent twice', async () => {
    const { urls } = fakeServer(strictServer);
    const connexion = signedIn('former');
    const outcomes = await Promise.allSettled([connexion.json.get('a'), connexion.json.get('b')]);
    expect(outcomes).toMatchObject(Array(2).fill({ reason: { name: 'SessionExpiredError' } }));
    expect(connexion.connected).toBe(false);
    await expect(connexion.json.get('a')).rejects.toThrow('Votre session est expirée');
    expect(urls().filter((url) => url.includes('/token'))).toHaveLength(1);
  });

  test.each([404, 429, 503])('is renewed at the next request when the server only answered %i', async (status) => {
    const connexion = signedIn('s&cret');
    fakeServer((request) => (request.url.includes('/token') ? [status] : strictServer(request)));
    await expect(connexion.json.get('a')).rejects.toThrow(String(status));
    fakeServer(strictServer);
    await expect(connexion.json.get('a')).resolves.toMatchObject({ status: 200 });
  });

  test('is not renewed a second time for the same request', async () => {
    const { requests } = fakeServer(({ url }) => (url.includes('/token') ? [200, { access_token: 'T3' }] : [401]));
    await expect(signedIn('any').json.get('a')).rejects.toThrow('401');
    expect(requests).toHaveLength(3);
  });
});

test.each([200, 401, 500])('an answer with status %i never reaches the next user', async (status) => {
  const answered = heldBack();
  const { urls } = fakeServer(async ({ url }) => {
    if (url.includes('/token?')) return [200, { access_token: 'T3' }];
    if (!url.includes('planogram2')) return [200];
    await answered.until;
    return [status];
  });
  const connexion = signedIn('s&cret');
  const outcome = vi.fn();
  connexion.post('planogram2/0,12').then(outcome, outcome);
  await vi.waitFor(() => expect(urls()).toHaveLength(1));
  await connexion.disconnect();
  await connexion.connect('ben', 'other');
  answered.letGo();
  await connexion.get('masses');
  expect(outcome).not.toHaveBeenCalled();
  expect(briselNotify).not.toHaveBeenCalled();
  expect(urls().filter((url) => url.includes('planogram2'))).toHaveLength(1);
});

test('a failure that the caller expects shows no notice, any other does', async () => {
  fakeServer(strictServer);
  const connexion = new DelegateTokenConnection(server, 'T2');
  await expect(connexion.json.get('missing', { ignoreErrorNotify: [404] })).rejects.toThrow('404');
  expect(briselNotify).not.toHaveBeenCalled();
  await expect(connexion.json.get('missing', { ignoreErrorNotify: [500] })).rejects.toThrow('404');
  expect(briselNotify).toHaveBeenCalledExactlyOnceWith('error', 'Erreur 404');
});

test('requests carry the token alone, and special characters arrive as they were typed', async () => {
  const { requests } = fakeServer(() => [200, '<a>é</a>']);
  const connexion = new DelegateTokenConnection(server, 'T2');
  const { data } = await connexion.xml.get('masses', { params: { fields: ['+a', 'b c'], none: undefined } });
  expect(data.documentElement.textContent).toBe('é');
  expect(requests[0]).toMatchObject({
    url: `${server}/v1.1/masses?fields=%2Ba&fields=b%20c`,
    headers: { Authorization: 'Bearer T2' },
  });
  expect(Object.keys(requests[0]?.headers ?? {})).toEqual(['Authorization']);
});

test("the host's own service is asked without a token and without a version", async () => {
  const { requests } = fakeServer(() => [200, {}]);
  const connexion = new EmbeddedServiceConnection();
  await connexion.json.get('/planogram-type');
  expect(requests).toEqual([{ method: 'GET', url: '/VaZevurevo/planogram-type?format=json', headers: {} }]);
  expect(connexion.imgUrl('customer/12/default-image')).toBe('/VaZevurevo/customer/12/default-image');
});

test('another server address drops the token at once, and ends its session at the old server', async () => {
  const { urls, requests } = fakeServer(() => [500]);
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const connexion = new UserAuthConnexion({ serverUrl: server, login: 'ana', accessToken: 'a/b?' });
  connexion.serverUrl = 'https://other.example';
  expect(connexion.connected).toBe(false);
  await vi.waitFor(() => expect(urls()).toEqual([`POST ${server}/v1.1/session/a%2Fb%3F/delete`]));
  expect(requests[0]?.headers.Authorization).toBe('Bearer a/b?');
});

test('signing out forgets token and password even when the server refuses', async () => {
  fakeServer(() => [500]);
  const connexion = signedIn('s&cret');
  await expect(connexion.disconnect()).rejects.toThrow('500');
  expect([connexion.accessToken, connexion.password]).toEqual([undefined, undefined]);
});
