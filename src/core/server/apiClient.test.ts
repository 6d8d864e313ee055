import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { heldBack } from '../../../tests/support/heldBack';
import { answerOverHttp } from '../../../tests/support/unit/answerOverHttp';
import { toastSource } from '../page/notify';
import { forgetCredentials, keepCredentials, readCredentials } from '../session/credentialStore';
import { logoutUser } from '../session/logout';
import { dropAuthToken, loginWithPassword, setAuthToken } from '../session/session';
import { renewToken } from '../session/signInAgain';
import { appStore } from '../store/appStore';
import { authLogout, authSuccess } from '../store/authSlice';
import { setUsrUid } from '../store/userSlice';
import { apiClient, internalApiClient } from './apiClient';
import { inTurn } from './inTurn';

const opened: string[] = [];
const lastToast = () => toastSource.read()?.message;

beforeEach(() => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const open = (path: string) => {
    opened.push(path);
    window.history.pushState(null, '', path);
  };
  apiClient.setNavigate(open);
  internalApiClient.setNavigate(open);
});

afterEach(async () => {
  opened.length = 0;
  window.history.pushState(null, '', '/');
  const toast = toastSource.read();
  if (toast) toastSource.close(toast);
  appStore.dispatch(authLogout());
  dropAuthToken();
  await forgetCredentials();
});

describe('a refused request', () => {
  test.each([
    [400, apiClient, undefined, []],
    [404, apiClient, undefined, []],
    [409, apiClient, undefined, []],
    [413, apiClient, undefined, []],
    [403, apiClient, "Erreur 403 : Vous n'avez pas les droits pour accéder à cette ressource.", []],
    [500, apiClient, 'Erreur 500 : Erreur interne du serveur.', []],
    [501, apiClient, 'Erreur 501 : Fonctionnalité réclamée non supportée par le serveur.', []],
    [501, internalApiClient, 'Erreur 501 : Fonctionnalité réclamée non supportée par le serveur.', ['/logout']],
    [502, apiClient, 'Erreur 502 : Erreur', ['/logout']],
  ])('with status %i', async (status, client, told, expectedPages) => {
    answerOverHttp(() => ({ status }));
    await expect(client.apiGet('customer')).rejects.toMatchObject({ response: { status } });
    expect(lastToast()).toBe(told);
    expect(opened).toEqual(expectedPages);
  });

  test('is left to the screen when nobody answers', async () => {
    answerOverHttp(() => undefined);
    await expect(apiClient.apiGet('customer')).rejects.toThrow('Pas de réponse du serveur');
    expect([lastToast(), opened]).toEqual([undefined, []]);
  });

  test('is handed back when the caller asks for it', async () => {
    answerOverHttp(() => ({ status: 502 }));
    expect(await apiClient.apiPost('customer', {}, true)).toMatchObject({ response: { status: 502 } });
    expect(opened).toEqual([]);
  });

  test('opens the service page once, however many requests meet the closed server, and however late', async () => {
    const late = heldBack();
    answerOverHttp(async ({ url }) => {
      if (url.endsWith('/visit')) await late.until;
      return { status: 503 };
    });
    const visit = apiClient.apiGet('visit');
    await Promise.allSettled(['customer', 'order'].map((path) => apiClient.apiGet(path)));
    window.history.pushState(null, '', '/customers');
    late.letGo();
    await expect(visit).rejects.toMatchObject({ response: { status: 503 } });
    expect(opened).toEqual(['/service-unavailable']);

    await Promise.allSettled([apiClient.apiGet('customer')]);
    expect(opened).toHaveLength(2);
  });
});

describe('an ended token', () => {
  const signIn = async () => {
    setAuthToken('old');
    appStore.dispatch(authSuccess('old'));
    await keepCredentials({ username: 'demo', password: 'corvia' });
  };

  test('needs one new login for all requests that met it, and each gets its answer', async () => {
    await signIn();
    const requests = answerOverHttp(({ url, authorization }) => {
      if (url.includes('/token')) return { status: 200, data: { access_token: 'new' } };
      return authorization === 'Bearer new' ? { status: 200, data: url } : { status: 401 };
    });
    const answers = await Promise.all(['customer', 'visit', 'order'].map((path) => apiClient.apiGet(path)));
    expect(answers.map(({ data }) => data)).toEqual(['/v1.1/customer', '/v1.1/visit', '/v1.1/order']);
    expect(requests.filter(({ url }) => url.includes('/token'))).toHaveLength(1);
    expect(appStore.getState().auth.token).toBe('new');
  });

  test('leads to no new login when no password is kept', async () => {
    const requests = answerOverHttp(() => ({ status: 401 }));
    await expect(apiClient.apiGet('customer')).rejects.toMatchObject({ response: { status: 401 } });
    expect(requests).toHaveLength(1);
    expect(lastToast()).toContain('401');
  });

  test('is told in words when the new login fails, and the next request tries again', async () => {
    await signIn();
    const requests = answerOverHttp(({ url }) => (url.includes('/token') ? undefined : { status: 401 }));
    await expect(apiClient.apiGet('customer')).rejects.toThrow('Pas de réponse du serveur');
    expect(lastToast()).toBe('Pas de réponse du serveur');
    await expect(apiClient.apiGet('customer')).rejects.toThrow();
    expect(requests.filter(({ url }) => url.includes('/token'))).toHaveLength(2);
  });

  test.each([403, 404, 408, 429])('keeps the password when the new login only fails, with %i', async (status) => {
    await signIn();
    const requests = answerOverHttp(({ url }) => ({ status: url.includes('/token') ? status : 401 }));
    await Promise.allSettled([renewToken()]);
    await Promise.allSettled([renewToken()]);
    expect(requests).toHaveLength(2);
  });

  test('does not send a refused password again until somebody signs in', async () => {
    await signIn();
    const requests = answerOverHttp(({ url, body }) => {
      if (!url.includes('/token')) return { status: 401 };
      return String(body).includes('changed') ? { status: 200, data: { access_token: 'new' } } : { status: 400 };
    });
    const tokenRequests = () => requests.filter(({ url }) => url.includes('/token')).length;
    await Promise.allSettled([apiClient.apiGet('customer'), internalApiClient.apiGet('enum'), renewToken()]);
    await Promise.allSettled([apiClient.apiGet('visit'), renewToken()]);
    expect(tokenRequests()).toBe(1);

    await loginWithPassword('demo', 'changed');
    await Promise.allSettled([apiClient.apiGet('customer')]);
    expect(tokenRequests()).toBe(3);
  });

  test('needs no second login when a request is refused after the new one', async () => {
    await signIn();
    const late = heldBack();
    const requests = answerOverHttp(async ({ url, authorization }) => {
      if (url.includes('/token')) return { status: 200, data: { access_token: 'new' } };
      if (authorization === 'Bearer new') return { status: 200, data: url };
      if (url.endsWith('/visit')) await late.until;
      return { status: 401 };
    });
    const visit = apiClient.apiGet('visit');
    await apiClient.apiGet('customer');
    late.letGo();
    expect((await visit).data).toBe('/v1.1/visit');
    expect(requests.filter(({ url }) => url.includes('/token'))).toHaveLength(1);
  });

  test('does not bring a user back who logged out while the new login was under way', async () => {
    await signIn();
    const loginAsked = heldBack();
    const loginAnswer = heldBack();
    answerOverHttp(async ({ url }) => {
      if (url.includes('/delete')) return { status: 200 };
      if (!url.includes('/token')) return { status: 401 };
      loginAsked.letGo();
      await loginAnswer.until;
      return { status: 200, data: { access_token: 'new' } };
    });
    const request = apiClient.apiGet('customer');
    await loginAsked.until;
    const loggedOut = appStore.dispatch(logoutUser());
    loginAnswer.letGo();
    await loggedOut;

    expect(appStore.getState().auth.token).toBeNull();
    expect(await readCredentials()).toBeNull();
    const requests = answerOverHttp(() => ({ status: 200 }));
    await apiClient.apiGet('customer');
    expect(requests[0]?.authorization).toBeUndefined();
    expect(lastToast()).toBeUndefined();
    appStore.dispatch(authSuccess('again'));
    await expect(request).rejects.toThrow('Pas de réponse du serveur');
  });
});

describe('an answer that comes after a logout', () => {
  const enter = async (name: string) => {
    setAuthToken(name);
    await keepCredentials({ username: name, password: 'corvia' });
    appStore.dispatch(setUsrUid(name));
    appStore.dispatch(authSuccess(name));
  };

  test.each([200, 401, 500, 502, 503, undefined])('does not reach the next user, with status %s', async (status) => {
    await enter('first');
    const answered = heldBack();
    const requests = answerOverHttp(async ({ url }) => {
      if (!url.endsWith('/note')) return { status: 200, data: { access_token: 'new' } };
      await answered.until;
      return status ? { status } : undefined;
    });
    let outcome = 'waits';
    const told = inTurn('note', () => apiClient.apiPost('note')).catch((failure) => {
      outcome = failure.message;
    });
    void inTurn('note', () => apiClient.apiPost('note/next'));
    await vi.waitFor(() => expect(requests).toHaveLength(1));
    await appStore.dispatch(logoutUser());
    await enter('second');
    const asked = requests.length;

    answered.letGo();
    await inTurn('note', () => new Promise((rest) => setTimeout(rest, 20)));
    expect([outcome, lastToast(), opened]).toEqual(['waits', undefined, []]);

    await enter('first');
    await told;
    expect(outcome).toContain("L'enregistrement a peut-être eu lieu");
    expect([lastToast(), opened, requests.slice(asked)]).toEqual([undefined, [], []]);
  });
});

test('records go out as JSON, other texts as they are, with the headers of the caller in place of the usual ones', async () => {
  const requests = answerOverHttp(() => ({ status: 200 }));
  await apiClient.apiPost('visit', { resource: { name: 'A' } });
  await apiClient.apiPost('https://other.example/planogram', '<plan/>', false, true, {
    headers: { 'Content-Type': 'text/xml' },
  });
  expect(requests[0]).toMatchObject({ url: '/v1.1/visit', body: '{"resource":{"name":"A"}}' });
  expect(requests[0]?.headers).toMatchObject({ 'Ot-User-Agent': 'CORVIA/1.28.5.18' });
  expect(requests[1]).toMatchObject({ url: 'https://other.example/planogram', body: '<plan/>' });
  expect(requests[1]?.headers).toMatchObject({ 'Content-Type': 'text/xml' });
  expect(requests[1]?.headers).not.toHaveProperty('Ot-User-Agent');
});
