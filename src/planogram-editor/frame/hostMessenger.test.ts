import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { MessageTarget } from './frameMessageChannel';
import { EditorHostMessenger } from './hostMessenger';

const host = { postMessage: vi.fn() } as unknown as Window;
Object.assign(host, { window: host });
let editor: EditorHostMessenger;

const sent = () => vi.mocked(host.postMessage).mock.calls.map(([message]) => message);
const receive = (data: unknown, source: unknown = host, origin = window.location.origin) =>
  window.dispatchEvent(Object.assign(new Event('message'), { data, source, origin }));

beforeEach(() => {
  vi.useFakeTimers();
  vi.mocked(host.postMessage).mockReset();
  editor = new EditorHostMessenger();
  editor.attach(host as MessageTarget);
});

afterEach(() => {
  editor.detach();
  vi.useRealTimers();
});

test("a new token counts only when it comes from the host, and from the page's own origin", async () => {
  const renewal = editor.renewToken();
  receive({ name: 'newToken', token: 'of another frame' }, {});
  receive({ name: 'newToken', token: 'of another site' }, host, 'https://elsewhere.example');
  receive({ name: 'newToken', token: 'T2' });
  await expect(renewal).resolves.toBe('T2');
  expect(host.postMessage).toHaveBeenCalledExactlyOnceWith({ name: 'invalidToken' }, window.location.origin);
});

test.each([
  ['with the reason of the host', { name: 'newToken', error: 'Mot de passe incorrect' }, 'Mot de passe incorrect'],
  ['without a token', { name: 'newToken', token: '' }, 'token renewal failed'],
  ['without any answer, after 30 seconds', undefined, 'no answer from the host'],
])('a renewal fails %s', async (_case, answer, message) => {
  const renewal = expect(editor.renewToken()).rejects.toThrow(message);
  if (answer) receive(answer);
  else vi.advanceTimersByTime(30_000);
  await renewal;
  expect(editor.newToken).toBeUndefined();
});

test('a renewal waits as long as the user types in the page of the host, which may ask for his password', async () => {
  vi.spyOn(window, 'parent', 'get').mockReturnValue(host);
  vi.spyOn(document, 'hasFocus').mockReturnValue(false);
  const renewal = editor.renewToken();
  vi.advanceTimersByTime(100_000);
  receive({ name: 'newToken', token: 'T2' });
  await expect(renewal).resolves.toBe('T2');
});

test.each([
  ['that answers', 0],
  ['that stays silent', undefined],
  ['that answers too late', 2000],
])('one press of the back button asks once, with a host %s', (_case, answerAfter) => {
  editor.checkQuit = vi.fn();
  editor.backButtonClicked();
  editor.backButtonClicked();
  expect(sent()).toEqual([{ name: 'backButtonClicked' }]);
  if (answerAfter !== undefined) {
    vi.advanceTimersByTime(answerAfter);
    receive({ name: 'checkQuit' });
  }
  vi.advanceTimersByTime(60_000);
  expect(editor.checkQuit).toHaveBeenCalledOnce();
});

test('nothing can be sent once the editor is detached from its host', () => {
  editor.detach();
  expect(() => editor.quitOk(true)).toThrow('cannot send message, not attached');
});
