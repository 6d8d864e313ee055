import { beforeEach, describe, expect, test, vi } from 'vitest';
import { fakeServer } from '../../../tests/support/unit/fakeServer';
import { getUrlParams } from '../launch/urlParams';
import { AppStorage, type AppStorageKey, appStorage } from './appStorage';
import { ConnexionManager } from './connexionManager';

vi.mock('../launch/urlParams', () => ({ getUrlParams: vi.fn() }));

const home = 'https://home.example';

function openPage(params: { serverUrl?: string; accessToken?: string } = {}) {
  vi.mocked(getUrlParams).mockReturnValue({ ...params, showBackButton: false, modeEdit: false });
  const manager = new ConnexionManager();
  manager.setup();
  return manager;
}

async function signIn(manager: ConnexionManager) {
  await manager.connect('ana', 'secret');
  expect(manager.connected).toBe(true);
}

beforeEach(() => {
  localStorage.clear();
  sessionStorage.clear();
  vi.spyOn(console, 'info').mockImplementation(() => undefined);
  fakeServer(() => [200, { access_token: 'T1' }]);
});

describe('the address in a link', () => {
  test('counts for that page alone and is never stored', async () => {
    appStorage.set('server-url', home);
    const manager = openPage({ serverUrl: 'https://trap.example' });
    await signIn(manager);
    expect(manager.connexion.baseUrl).toBe('https://trap.example/v1.1');
    expect(localStorage.getItem('server-url')).toBe(home);
    expect(manager.linkedServer).toBe('https://trap.example');
    expect([openPage().connexion.baseUrl, openPage({ serverUrl: home }).linkedServer]).toEqual([
      `${home}/v1.1`,
      undefined,
    ]);
  });

  test('gives way to the one that the settings screen sets', () => {
    const manager = openPage({ serverUrl: 'https://first.example' });
    manager.serverUrl = home;
    expect([manager.connexion.serverUrl, localStorage.getItem('server-url')]).toEqual([home, home]);
  });

  test.each(['vazevurevo', 'VaZevurevo', '/VaZevurevo'])('"%s" means the service inside the host', (serverUrl) => {
    expect(openPage({ serverUrl, accessToken: 'T' }).embedded).toBe(true);
  });
});

describe('a kept token', () => {
  beforeEach(() => signIn(openPage({ serverUrl: home })));

  test('is there again after a reload, but only in this tab', () => {
    expect(openPage({ serverUrl: home }).connexion.accessToken).toBe('T1');
    expect(JSON.stringify(localStorage)).not.toContain('T1');
  });

  test.each([
    ['another address', () => openPage({ serverUrl: 'https://trap.example' })],
    [
      'another user',
      () => {
        appStorage.set('user', 'ben');
        return openPage({ serverUrl: home });
      },
    ],
  ])('is not sent to %s', (_case, open) => {
    expect(open().connected).toBe(false);
    expect(sessionStorage.getItem('access-token')).toBe('');
  });

  test('is gone after signing out, whatever the server answers', async () => {
    const manager = openPage({ serverUrl: home });
    fakeServer(() => [500]);
    await expect(manager.disconnect()).rejects.toThrow();
    expect([manager.connected, sessionStorage.getItem('access-token')]).toEqual([false, '']);
  });

  test('makes an earlier page of the tab outdated once its user has signed out', async () => {
    const earlier = openPage({ serverUrl: home });
    const later = openPage({ serverUrl: home });
    expect(earlier.isOutdated).toBe(false);
    await later.disconnect();
    expect([earlier.isOutdated, later.isOutdated]).toEqual([true, false]);
  });

  test('stays with its user and server when another tab has others', async () => {
    const manager = openPage({ serverUrl: home });
    appStorage.set('server-url', 'https://other.example');
    appStorage.set('user', 'ben');
    manager.connexion.password = 'secret';
    await manager.connexion.renewAccessToken();
    expect([manager.login, manager.connexion.baseUrl]).toEqual(['ana', `${home}/v1.1`]);
    expect(openPage().connected).toBe(false);
  });
});

test('a colleague who signs in finds none of the customers that another user opened last', async () => {
  const manager = openPage({ serverUrl: home });
  appStorage.set('last-visited', 'C001003');
  await signIn(manager);
  expect(appStorage.get('last-visited')).toBe('C001003');
  await manager.connect('ben', 'secret');
  expect(appStorage.get('last-visited')).toBeUndefined();
});

test("a host's token without an address is used on the page's own origin", () => {
  const manager = openPage({ accessToken: 'a+b=' });
  expect(manager.imgUrl('customer/12/default-image')).toBe('/v1.1/customer/12/default-image?access-token=a%2Bb%3D');
});

test('offline, the synchronisation service is the server, and a reload keeps the token', async () => {
  appStorage.set('sync-url', 'https://sync.example');
  appStorage.set('connexion-mode', 'offline');
  await signIn(openPage());
  expect(openPage().connexion).toMatchObject({ serverUrl: 'https://sync.example', accessToken: 'T1' });
});

test('a token that an earlier version kept for every visitor of the device is removed', () => {
  localStorage.setItem('access-token', 'T0');
  new AppStorage();
  expect(localStorage.getItem('access-token')).toBeNull();
});

test('nothing is stored under a name outside the list', () => {
  expect(() => appStorage.set('password' as AppStorageKey, 'x')).toThrow("Didn't expect to get here");
});
