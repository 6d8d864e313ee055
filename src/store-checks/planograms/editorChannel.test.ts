import { afterEach, expect, test, vi } from 'vitest';
import { connection } from '../../core/connection/serverUrls';
import { forgetCredentials } from '../../core/session/credentialStore';
import { renewToken } from '../../core/session/signInAgain';
import { appStore } from '../../core/store/appStore';
import { authSuccess } from '../../core/store/authSlice';
import { PlanogramEditorChannel } from './editorChannel';
import { planogramEditorAddress } from './PlanogramEditorFrame';

const editor = { postMessage: vi.fn() } as unknown as Window;
Object.assign(editor, { window: editor });
const channel = new PlanogramEditorChannel(() => true);

const receive = (data: unknown, source: unknown = editor) =>
  window.dispatchEvent(Object.assign(new Event('message'), { data, source, origin: window.location.origin }));

afterEach(() => {
  channel.detach();
  connection.serverUrl = '';
});

test.each([
  ['the new token', async () => 'T2', { token: 'T2' }],
  ['why there is none', () => Promise.reject(new Error('Mot de passe incorrect')), { error: 'Mot de passe incorrect' }],
  ['that the user must sign in', renewToken, { error: "can't renew token : user and password needed" }],
])('an editor with a refused token is told %s', async (_case, invalidToken, answer) => {
  await forgetCredentials();
  vi.mocked(editor.postMessage).mockReset();
  channel.attach(editor);
  channel.invalidToken = invalidToken;
  receive({ name: 'invalidToken' }, window);
  receive({ name: 'invalidToken' });
  await vi.waitFor(() => expect(editor.postMessage).toHaveBeenCalled());
  expect(vi.mocked(editor.postMessage).mock.calls).toEqual([[{ name: 'newToken', ...answer }, window.location.origin]]);
});

test('address, token and language reach the editor as they are', () => {
  connection.serverUrl = 'https://server.example:8443/ot';
  appStore.dispatch(authSuccess('a+b=&c'));
  const { pathname, searchParams } = new URL(planogramEditorAddress('0,12'), window.location.origin);
  expect(pathname).toBe('/assets/brs/index.html');
  expect([...searchParams]).toEqual([
    ['planogram', '0,12'],
    ['server-url', 'https://server.example:8443/ot'],
    ['access-token', 'a+b=&c'],
    ['lng-code', 'fr'],
    ['show-back-button', '1'],
  ]);
});
