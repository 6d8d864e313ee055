/*
 * Plays whole runs of the replication against a fake host. A test begins a run with an action such
 * as `install`, sends the host's messages through `report`, and then looks at the store, the saved
 * outcome, the toast and the calls that were made. The sign-in and the loading of the user's
 * records are replaced, but the store is the real one and outlives each test, so `beforeEach` has
 * to reset it.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import type { HostBridge } from '../../../core/connection/hostBridge';
import { toastSource } from '../../../core/page/notify';
import { apiClient } from '../../../core/server/apiClient';
import { DatabaseNotActiveError, LoginError } from '../../../core/session/loginErrors';
import { loginWithPassword } from '../../../core/session/session';
import { endSession } from '../../../core/session/untilLogout';
import { loadUserContext } from '../../../core/session/userContext';
import { appStore } from '../../../core/store/appStore';
import { authLogout, authSuccess } from '../../../core/store/authSlice';
import { createReplication } from './replication';
import type { SyncMessageType } from './syncMessages';
import { readSyncOutcome } from './syncOutcome';
import { selectSyncProgress, selectSyncState } from './syncSelectors';
import { synchroEnded } from './syncSlice';

// Replaces the sign-in alone and keeps the rest of the module real. Vitest moves these calls above
// the imports, so `replication` already gets the replacement.
vi.mock('../../../core/session/session', async (load) => ({ ...(await load<object>()), loginWithPassword: vi.fn() }));
vi.mock('../../../core/session/userContext', () => ({ loadUserContext: vi.fn(async () => ({})) }));

/**
 * Has only the three methods that these runs call. The cast in `beforeEach` hides this from the
 * compiler, so a run that needs another method fails until it is added here.
 */
const host = { Install: vi.fn(), Synchronise: vi.fn(), CancelSync: vi.fn() };
let sync: ReturnType<typeof createReplication>;
let leave: ReturnType<typeof vi.spyOn>;

const state = () => selectSyncState()(appStore.getState());
const toast = () => toastSource.read()?.message;

/**
 * Waits for each message to be handled before it sends the next, so that every message meets the
 * state that the one before has left. A pair gives the message a prompt.
 */
async function report(...types: (SyncMessageType | [SyncMessageType, string])[]) {
  for (const type of types) {
    const [name, prompt] = typeof type === 'string' ? [type, ''] : type;
    await sync.handle({ type: name, prompt, id: '' });
  }
}

beforeEach(() => {
  localStorage.clear();
  appStore.dispatch(authLogout());
  appStore.dispatch(synchroEnded({ success: false }));
  for (const spy of Object.values(host)) spy.mockReset();
  vi.mocked(loginWithPassword).mockReset();
  // Clears the calls but keeps the answer given above; the sign-in has no such answer, so each
  // test that reaches it sets one.
  vi.mocked(loadUserContext).mockClear();
  // Keeps the tests from really leaving the page, and records where they would have gone.
  leave = vi.spyOn(apiClient, 'go').mockImplementation(() => {});
  // A fresh replication for each test, because it remembers its task between calls.
  sync = createReplication(host as unknown as HostBridge);
});

test('a new database is activated in a run of its own, and then waits for the sign-in', async () => {
  // This refusal is what turns the end of the installation into an activation.
  vi.mocked(loginWithPassword).mockRejectedValue(new DatabaseNotActiveError());
  sync.install('demo', 'secret');
  expect(host.Install).toHaveBeenCalledWith('demo', 'secret');
  await report('RepMsgNewDatabase', 'RepMsgEnded');
  // The host has ended its first run, but the task goes on: the mode has changed and `Synchronise`
  // has been called for the activation. Only "RepMsgActivated" completes it.
  expect(state()).toEqual({ mode: 'activation', status: 'running', success: false });
  expect(host.Synchronise).toHaveBeenCalledOnce();

  await report('RepMsgActivated');
  expect(state()).toEqual({ mode: 'activation', status: 'stopped', success: true });
  expect(toast()).toBe('Base activée avec succès');
  expect(loadUserContext).not.toHaveBeenCalled();
  expect(leave).not.toHaveBeenCalled();
});

test('a user who goes back to the sign-in page before a new database has answered stays there', async () => {
  // Ends the session while the sign-in is still under way, as going back to the sign-in page does.
  // The late answer must then neither start an activation nor leave the page.
  vi.mocked(loginWithPassword).mockImplementation(async () => {
    endSession();
    throw new LoginError('canceled');
  });
  sync.install('demo', 'secret');
  await report('RepMsgNewDatabase', 'RepMsgEnded');
  expect(leave).not.toHaveBeenCalled();
  expect(host.Synchronise).not.toHaveBeenCalled();
});

// The actions stand in functions because the table is built before `beforeEach` has made `sync`.
// "RepMsgEnded" alone is no success here: the installation lacks "RepMsgNewDatabase" before it,
// and the activation lacks "RepMsgActivated".
test.each<[string, () => void, SyncMessageType, string]>([
  ['a closed database', () => sync.synchronize(), 'RepMsgDatabaseClosed', 'Votre base de données a été fermée.'],
  [
    'an installation without a database',
    () => sync.install('demo', 'secret'),
    'RepMsgEnded',
    "Aucune base de donnée n'est disponible sur le serveur.",
  ],
  ['an unconfirmed activation', () => sync.synchronize(true), 'RepMsgEnded', "Erreur d'activation de la base"],
])('%s counts as failed, although the host says that it has ended', async (_, begin, message, error) => {
  begin();
  await report(message);
  expect(state().success).toBe(false);
  expect(readSyncOutcome()).toMatchObject({ success: false, error });
  expect(toast()).toBe(error);
  expect(leave).toHaveBeenCalledWith('/logout');
});

test('after a synchronisation the signed-in user gets his new records, and the outcome survives a restart', async () => {
  appStore.dispatch(authSuccess('token'));
  sync.synchronize();
  await report('RepMsgEnded');
  expect(loadUserContext).toHaveBeenCalledWith(false);
  expect(readSyncOutcome()).toMatchObject({ success: true, error: undefined });
  // Leaves ten seconds between the saving of the time and this check.
  expect(Date.now() - Date.parse(readSyncOutcome().timeStamp ?? '')).toBeLessThan(10_000);
});

test('the user gets his new records even when the storage of the browser is full', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Makes each attempt to save fail as a full storage does. The failure to keep the outcome must
  // not stop the loading of the records.
  const setItem = () => {
    throw new DOMException('Full', 'QuotaExceededError');
  };
  vi.stubGlobal('localStorage', { ...localStorage, setItem });
  appStore.dispatch(authSuccess('token'));
  sync.synchronize();
  await report('RepMsgEnded');
  // Comes before the expectation, as one that fails would leave the stub to the next tests.
  vi.unstubAllGlobals();
  expect(loadUserContext).toHaveBeenCalledWith(false);
});

test('a run that was stopped tells why, and "retry" repeats the same task', async () => {
  sync.install('demo', 'secret');
  sync.abort();
  // The run is not over yet: it waits for the host's "RepMsgUserStop", whose prompt becomes the
  // error of the outcome. Unlike the failures above, a stop by the user does not lead to
  // "/logout".
  expect(state().status).toBe('aborting');
  await report(['RepMsgUserStop', 'Interrompue']);
  expect(readSyncOutcome()).toMatchObject({ success: false, error: 'Interrompue' });
  expect(leave).not.toHaveBeenCalled();

  sync.retry();
  // The second call has the same name and password, so the replication has kept them from the
  // first.
  expect(host.Install.mock.calls).toEqual([
    ['demo', 'secret'],
    ['demo', 'secret'],
  ]);
});

test.each<[string, () => void, SyncMessageType[]]>([
  [
    'activated',
    () => vi.mocked(loginWithPassword).mockRejectedValue(new DatabaseNotActiveError()),
    ['RepMsgNewDatabase', 'RepMsgEnded', 'RepMsgActivated'],
  ],
  [
    'active from the start',
    () => vi.mocked(loginWithPassword).mockResolvedValue({} as never),
    ['RepMsgNewDatabase', 'RepMsgEnded'],
  ],
])('once a new database is %s, a run of the host itself is no installation', async (_, answerSignIn, messages) => {
  answerSignIn();
  sync.install('demo', 'secret');
  await report(...messages);
  // Remembers the toast of the installation, to show below that the host's own run adds none.
  const told = toast();

  appStore.dispatch(authSuccess('token of the next user'));
  // No action of `sync` began this run. Its failure is saved as the latest outcome, but the
  // sign-in is not repeated, the page stays and the user gets no new toast.
  await report('RepMsgEnded', ['RepMsgAborted', 'Pas de réseau']);
  expect(readSyncOutcome()).toMatchObject({ success: false, error: 'Pas de réseau' });
  expect(loginWithPassword).toHaveBeenCalledOnce();
  expect(leave).not.toHaveBeenCalled();
  expect(toast()).toBe(told);
});

test('a new run has to wait until the host has stopped the old one, but not for ever', async () => {
  vi.useFakeTimers();
  // Registered at once, so the real timers return even if an expectation fails.
  onTestFinished(() => void vi.useRealTimers());
  sync.synchronize();
  sync.abort();
  // Has no effect while the first run is being aborted; the count below stays at one call.
  sync.synchronize();
  expect(state().status).toBe('aborting');
  await report(['RepMsgUserStop', 'Interrompue']);
  expect(host.Synchronise).toHaveBeenCalledOnce();

  sync.synchronize();
  sync.abort();
  // This time the host does not answer the abort. Once the waiting time has run out, the run
  // counts as stopped without success, and a new one may begin.
  vi.runAllTimers();
  expect(state()).toMatchObject({ status: 'stopped', success: false });
  sync.synchronize();
  // The three calls are the first run, the one after the stop and the one after the timeout; the
  // refused one is missing.
  expect(host.Synchronise).toHaveBeenCalledTimes(3);
});

test('the progress moves once a second, however many positions the host reports', async () => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(5000);
  const position = () => selectSyncProgress()(appStore.getState())?.pos;
  sync.synchronize();
  await report(['RepMsgProgressPos', '3']);
  expect(position()).toBeUndefined();
  now.mockReturnValue(7000);
  // Both positions come at 7000, so 1 is shown and 2 is passed over. At 8000 a full second has
  // gone by, and 40 gets through.
  await report(['RepMsgStartProgress', '100'], ['RepMsgProgressPos', '1'], ['RepMsgProgressPos', '2']);
  expect(position()).toBe(1);
  now.mockReturnValue(8000);
  await report(['RepMsgProgressPos', '40']);
  expect(position()).toBe(40);
});
