import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { heldBack } from '../../../tests/support/heldBack';
import { answerOverHttp } from '../../../tests/support/unit/answerOverHttp';
import { getConnectionManager } from '../connection/connectionManager';
import { appStore } from '../store/appStore';
import { authSuccess } from '../store/authSlice';
import { forgetCredentials, noteForgotten, readCredentials, signedInAs } from './credentialStore';
import { DatabaseMissingError, DatabaseNotActiveError, LoginError } from './loginErrors';
import { logoutUser } from './logout';
import { dropAuthToken, loginWithPassword } from './session';

const host = vi.hoisted(() => ({ hasHostBridge: false }));
vi.mock('../connection/hostBridge', () => host);

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

afterEach(async () => {
  host.hasHostBridge = false;
  dropAuthToken();
  await forgetCredentials();
});

describe('signing in', () => {
  test('sends name and password whole, whatever they hold, and keeps them', async () => {
    const requests = answerOverHttp(() => ({ status: 200, data: { access_token: 'T' } }));
    await loginWithPassword('a&b +é', 'p=w%');
    expect(requests[0]).toMatchObject({
      url: '/v1.1/token?format=json',
      body: 'grant_type=password&password=p%3Dw%25&username=a%26b%20%2B%C3%A9',
    });
    expect(await readCredentials()).toMatchObject({ username: 'a&b +é', password: 'p=w%' });
  });

  test('leaves a user the customers that he opened last, and shows him none of a colleague', async () => {
    answerOverHttp(() => ({ status: 200, data: { access_token: 'T' } }));
    await loginWithPassword('demo', 'corvia');
    localStorage.setItem('last-visited', 'C001003');
    await loginWithPassword('demo', 'corvia');
    expect(localStorage.getItem('last-visited')).toBe('C001003');
    await loginWithPassword('colleague', 'corvia');
    expect(localStorage.getItem('last-visited')).toBeNull();
  });

  test('gives the kept password to no other server', async () => {
    answerOverHttp(() => ({ status: 200, data: { access_token: 'T' } }));
    await loginWithPassword('demo', 'corvia');
    const connection = await getConnectionManager();
    await connection.setServerUrl('https://other.example');
    expect(await readCredentials()).toBeNull();
    await connection.setMode('offline');
    expect(await readCredentials()).toBeNull();
    await connection.setServerUrl('');
    expect(await readCredentials()).toMatchObject({ password: 'corvia' });
    await connection.setMode('online');
  });

  const json = { 'content-type': 'application/json; charset=utf-8' };
  const locked = { error: 'invalid_grant-BadCredentials_UserLocked' };
  test.each([
    ['nobody answers', undefined, 'Pas de réponse du serveur'],
    ['another server answers', { status: 404 }, "Le serveur n'est pas un serveur Orlatek valide."],
    ['the answer holds no token', { status: 200, data: {} }, "Le serveur n'est pas un serveur Orlatek valide."],
    [
      'the user is locked',
      { status: 400, headers: json, data: locked },
      'Vous avez atteint le nombre maximal de tentatives autorisées.',
    ],
    [
      'the refusal is no JSON',
      { status: 400, headers: { 'content-type': 'text/plain' }, data: locked },
      'Erreur inattendue lors de la connexion : Erreur 400 : La syntaxe de la requête est erronée.',
    ],
    ['a browser meets 412', { status: 412 }, 'Erreur inattendue lors de la connexion : Erreur 412 : Erreur'],
  ])('fails in words when %s', async (_, reply, message) => {
    answerOverHttp(() => reply);
    const failure = await loginWithPassword('demo', 'corvia').catch((error) => error);
    expect(failure).toBeInstanceOf(LoginError);
    expect(String(failure)).toBe(message);
    expect(await readCredentials()).toBeNull();
  });

  test('asks for a missing password without troubling the server', async () => {
    const requests = answerOverHttp(() => ({ status: 200 }));
    await expect(loginWithPassword('demo', '')).rejects.toThrow('Mot de passe manquant');
    expect(requests).toEqual([]);
  });

  test.each([
    ['Activation', DatabaseNotActiveError],
    ['Download', DatabaseMissingError],
  ])('tells a tablet what its database needs (%s)', async (mode, kind) => {
    host.hasHostBridge = true;
    answerOverHttp(() => ({ status: 412, data: { mode } }));
    await expect(loginWithPassword('demo', 'corvia')).rejects.toBeInstanceOf(kind);
  });
});

describe('signing out', () => {
  test('ends the session on the server and forgets the user at once', async () => {
    const requests = answerOverHttp(() => ({ status: 200, data: { access_token: 'T/1' } }));
    await loginWithPassword('demo', 'corvia');
    appStore.dispatch(authSuccess('T/1'));
    const ended = appStore.dispatch(logoutUser());
    expect(appStore.getState().auth.token).toBeNull();
    expect(await readCredentials()).toBeNull();
    await ended;
    expect(requests.at(-1)).toMatchObject({ url: '/v1.1/session/T%2F1/delete', authorization: 'Bearer T/1' });
  });

  test('in another tab leaves no password here, but the name of the user who is asked for it', async () => {
    answerOverHttp(() => ({ status: 200, data: { access_token: 'T' } }));
    await loginWithPassword('demo', 'corvia');
    noteForgotten();
    expect([await readCredentials(), signedInAs()]).toEqual([null, 'demo']);
  });

  test('ends a sign-in that still waits for its answer', async () => {
    const answered = heldBack();
    answerOverHttp(async () => {
      await answered.until;
      return { status: 200, data: { access_token: 'T' } };
    });
    const login = loginWithPassword('demo', 'corvia');
    const ended = appStore.dispatch(logoutUser());
    answered.letGo();
    await expect(login).rejects.toBeInstanceOf(LoginError);
    await ended;
    expect(await readCredentials()).toBeNull();
  });

  test('leaves the next user signed in when the old session ends late', async () => {
    const oldSessionEnds = heldBack();
    const requests = answerOverHttp(async ({ url, body }) => {
      if (url.includes('/delete')) await oldSessionEnds.until;
      return { status: 200, data: { access_token: String(body).includes('second') ? 'second' : 'first' } };
    });
    await loginWithPassword('first', 'corvia');
    appStore.dispatch(authSuccess('first'));
    const ended = appStore.dispatch(logoutUser());
    await loginWithPassword('second', 'corvia');
    expect(requests.at(-1)?.authorization).toBeUndefined();
    oldSessionEnds.letGo();
    await ended;
    await loginWithPassword('third', 'corvia');
    expect(requests.at(-1)?.authorization).toBe('Bearer second');
  });
});
