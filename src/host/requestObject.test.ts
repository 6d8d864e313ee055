import { beforeEach, expect, test, vi } from 'vitest';

const AndroidPost = vi.fn();
const send = vi.fn();

/** Stands in for the platform's own request, and has always just been answered with 204. */
class PlatformRequest extends EventTarget {
  open() {}
  setRequestHeader() {}
  send(body: unknown) {
    send(body);
  }
  get status() {
    return 204;
  }
}

let logged: ReturnType<typeof vi.spyOn>;

beforeEach(async () => {
  vi.resetModules();
  for (const spy of [AndroidPost, send]) spy.mockReset();
  logged = vi.spyOn(console, 'info').mockImplementation(() => {});
  vi.stubGlobal('XMLHttpRequest', PlatformRequest);
  vi.stubGlobal('OrlaDisconnected', { AndroidPost });
  await import('./requestObject');
});

async function post(address: string, body?: string) {
  const request = new XMLHttpRequest();
  request.open('POST', address);
  request.setRequestHeader('Content-Type', 'application/json');
  const ended = vi.fn();
  request.addEventListener('loadend', ended);
  request.send(body);
  await vi.waitFor(() => expect(ended).toHaveBeenCalledOnce());
  return request;
}

test('a POST to the own origin travels through the host, and its answer reads like any other', async () => {
  const text = '{"nom":"Crèmerie œuf & café"}';
  const body = Buffer.from(text).toString('base64');
  AndroidPost.mockResolvedValue({ status: 201, headers: { 'X-Total-Count': '3', Server: 'host' }, body });

  const request = await post('v1.1/note?format=json', text);
  const address = `${window.location.origin}/v1.1/note?format=json`;
  expect(AndroidPost.mock.calls).toEqual([[address, '{"Content-Type":"application/json"}', text]]);
  expect(request).toMatchObject({ status: 201, readyState: 4, responseType: 'text', responseText: text });
  expect(request.getResponseHeader('x-total-count')).toBe('3');
  expect(request.getResponseHeader('')).toBeNull();
  expect(request.getAllResponseHeaders()).toBe('X-Total-Count: 3\r\nServer: host\r\n');
  expect(send).not.toHaveBeenCalled();

  request.open('GET', '/v1.1/note');
  expect(request.status).toBe(204);
});

test.each([
  ['GET', '/v1.1/customer'],
  ['post', '/v1.1/customer'],
  ['POST', 'https://elsewhere.example/v1.1/customer'],
])('the platform itself sends %s %s', (method, address) => {
  const request = new XMLHttpRequest();
  request.open(method, address);
  request.send('body');
  expect(send).toHaveBeenCalledWith('body');
  expect(AndroidPost).not.toHaveBeenCalled();
});

test.each([
  ['a host that answers nothing', () => Promise.resolve(null), ''],
  ['a broken bridge', () => Promise.reject(new Error('No uid')), 'Webview post interface problem'],
])('%s ends the request as a failure of the server', async (_, answer, response) => {
  AndroidPost.mockImplementation(answer);
  expect(await post('/v1.1/note')).toMatchObject({ status: 500, response, responseText: '' });
});

test('no token gets into the log', async () => {
  AndroidPost.mockResolvedValue({ status: 200 });
  await post('/v1.1/session/secret/delete');
  await post('/v1.1/media?access-token=secret&format=json');
  expect(logged.mock.calls).toEqual([
    ['POST', '/v1.1/session/***/delete', 200],
    ['POST', '/v1.1/media?access-token=***&format=json', 200],
  ]);
});
