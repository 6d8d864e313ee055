/*
 * Runs session start, shelf change, server settings and app start against a fake server, with the
 * real store and connection manager. A test changes entries of the shared answers table, calls the
 * code, and then looks at the store, the configuration or the requests. Since the store outlives a
 * test, the setup before each one closes the session and builds table and server anew.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest';
import { type Answer, fakeServer } from '../../../tests/support/unit/fakeServer';
import { EmbeddedServiceConnection } from '../connection/connectionKinds';
import { connexionManager } from '../connection/connexionManager';
import { appConfig } from '../launch/editorConfig';
import { briselActions, briselStore } from '../store/briselStore';
import { changeCurrentShelf, startSession } from './session';
import { startBriselApp } from './startApp';

// Vitest moves this call above the imports, so the session code already loads with the silent
// toast.
vi.mock('../controls/BriselToast', () => ({ briselNotify: vi.fn() }));

/**
 * The id may be a text or a number, because the reader takes both: '12' and 12 give the same
 * shelf.
 */
const shelf = (uid: number | string, working = '1') => ({
  '@rel': 'shelf',
  'slf-uid': uid,
  name: `Rayon ${uid}`,
  'working-shelf': working,
});
/**
 * The reader does not know the field delete, so the first test expects a position without it.
 */
const position = { '@rel': 'user-position', uid: 3, name: 'Merchandiser', delete: '0' };
const user = (...resource: object[]) => ({ '@rel': 'user', 'usr-uid': '7', 'last-name': 'Blanc', resource });
const { dispatch } = briselStore;
/**
 * A function, because a dispatch replaces the state and a stored session would be outdated.
 */
const session = () => briselStore.getState().session;

let answers: Record<string, Answer>;
let server: ReturnType<typeof fakeServer>;

const variable = (value: string): Answer => [200, { resource: { value } }];

beforeEach(() => {
  vi.spyOn(console, 'info').mockImplementation(() => undefined);
  vi.spyOn(console, 'warn').mockImplementation(() => undefined);
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  localStorage.clear();
  sessionStorage.clear();
  answers = {
    'ot.user.usr-uid': variable('7'),
    'ot.user.current-shelf': variable('12'),
    'user/7': [200, { resource: user(shelf('12'), shelf(13), position) }],
  };
  // The first entry whose key occurs in the address wins. It is looked up at each request, so a
  // test can replace an answer after the server was made. Without an entry the answer is 404,
  // which for the settings file means that nothing is replaced.
  server = fakeServer(({ url }) => Object.entries(answers).find(([path]) => url.includes(path))?.[1] ?? [404]);
  connexionManager.connexion = new EmbeddedServiceConnection();
  dispatch(briselActions.sessionClose());
});

describe('the session opens', () => {
  test('on the shelf that the user last worked on', async () => {
    await expect(startSession(dispatch)).resolves.toBe(true);
    expect(session()?.currentShelf).toEqual({ 'slf-uid': 12, name: 'Rayon 12', 'working-shelf': '1' });
    expect(session()?.user['user-position']).toEqual({ uid: 3, name: 'Merchandiser' });
  });

  test('on the only working shelf without asking for the last one', async () => {
    // Shelf 12 is marked '0' and filtered out. That leaves one shelf, so the variable is not read.
    answers['user/7'] = [200, { resource: user(shelf(12, '0'), shelf(13)) }];
    await expect(startSession(dispatch)).resolves.toBe(true);
    expect(session()?.currentShelf?.['slf-uid']).toBe(13);
    expect(server.urls().join()).not.toContain('current-shelf');
  });

  test('without a shelf when the last one is not among his', async () => {
    answers['ot.user.current-shelf'] = variable('99');
    // Not a failure: the session has started with both shelves, and the user must still choose
    // one.
    await expect(startSession(dispatch)).resolves.toBe(false);
    expect(session()?.shelfList).toHaveLength(2);
    expect(session()?.currentShelf).toBeUndefined();
  });
});

// Every answer here has status 200, so it is the content that makes the start fail, in the
// variable, in the record or in the choice of the shelf.
test.each([
  ['the user has no working shelf', 'user/7', user(shelf(12, '0')), 'user has no working shelf'],
  ['the user is not known', 'ot.user.usr-uid', { value: '' }, 'variable ot.user.usr-uid not defined'],
  ['the user id is no number', 'ot.user.usr-uid', { value: 'x' }, 'integer value expected : x'],
  ['a shelf has a broken id', 'user/7', user(shelf('12.5')), 'field slf-uid : integer value expected'],
  ['the user has no name', 'user/7', { ...user(), 'last-name': undefined }, 'field last-name mandatory'],
  ['there are two positions', 'user/7', user(position, position), 'expected single user-position object'],
  ['another record came', 'user/7', { '@rel': 'customer' }, 'resource user mandatory'],
])('no session stays open when %s', async (_case, path, resource, message) => {
  answers[path] = [200, { resource }];
  await expect(startSession(dispatch)).rejects.toThrow(message);
  // In the first case the session was already in the store when the missing shelf was noticed, so
  // this also proves that it is taken out again.
  expect(session()).toBeUndefined();
});

test('a shelf that the server refuses does not become the current one', async () => {
  await startSession(dispatch);
  const [, other] = session()?.shelfList ?? [];
  // The table now refuses the write. The store must stay on shelf 12, because it changes only
  // after the server has agreed.
  answers['ot.user.current-shelf'] = [500];
  if (other) await expect(changeCurrentShelf(dispatch, other)).rejects.toThrow('current shelf not changed');
  expect(session()?.currentShelf?.['slf-uid']).toBe(12);
});

test("the server's settings replace single values of the one configuration, and end with the next server", async () => {
  const { margin, furnituresSpacing } = appConfig.planogram;
  // The list under status replaces the built-in list as a whole, while margin and status.creation,
  // which are not sent, keep their values.
  answers['OTParam.BRS.json'] = [200, { planogram: { furnituresSpacing: 200, status: { editable: [0, 1] } } }];
  await startSession(dispatch);
  expect(appConfig.planogram).toMatchObject({
    furnituresSpacing: 200,
    margin,
    status: { editable: [0, 1], creation: 0 },
  });
  // With no settings file the built-in values must return. This would fail if the merge started
  // from the configuration of the former server.
  answers['OTParam.BRS.json'] = [404];
  await startSession(dispatch);
  expect(appConfig.planogram).toMatchObject({ furnituresSpacing, status: { editable: [0] } });
});

test.each([
  ['with the settings when no server is known', {}, '/settings'],
  ['with the login when one is', { 'server-url': 'https://server.example' }, '/login'],
])('Brisel on its own starts %s', async (_case, stored, path) => {
  for (const [key, value] of Object.entries(stored)) localStorage.setItem(key, value);
  const navigate = vi.fn();
  await startBriselApp(dispatch, navigate);
  expect(navigate).toHaveBeenCalledExactlyOnceWith(path, { replace: true });
  // Without a connection the start skips the session, so not even the settings are requested.
  expect(server.requests).toEqual([]);
});
