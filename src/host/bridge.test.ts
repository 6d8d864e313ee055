import { beforeEach, expect, test, vi } from 'vitest';
import type { HostBridge } from './bridge';

let bridge: HostBridge;
/** The messages that the page has sent to the host. */
let asked: string[];
let host: MessagePort;

const answer = (message: unknown) => host.postMessage(typeof message === 'string' ? message : JSON.stringify(message));
const settled = () => new Promise((done) => setTimeout(done, 20));

function offerPort(source: unknown = null): MessagePort {
  const { port1, port2 } = new MessageChannel();
  const offer = new MessageEvent('message', { data: '' });
  Object.defineProperties(offer, { ports: { value: [port2] }, source: { value: source } });
  window.dispatchEvent(offer);
  return port1;
}

function connect() {
  host = offerPort();
  host.onmessage = ({ data }) => asked.push(data);
}

beforeEach(async () => {
  asked = [];
  vi.resetModules();
  await import('./bridge');
  bridge = (window as unknown as { OrlaDisconnected: HostBridge }).OrlaDisconnected;
});

test('requests wait for the host, go out in their order, and each gets its own reply in whatever order these come', async () => {
  const address = bridge.GetVariable('tcp-address');
  const version = bridge.GetVersion();
  await settled();
  expect(bridge.uid).toBe(1);

  connect();
  await settled();
  expect(asked).toEqual([
    '{"function":"GetVariable","varName":"tcp-address","uid":1}',
    '{"function":"GetVersion","uid":2}',
  ]);
  answer({ uid: 2, data: '5.2' });
  answer({ uid: '1', data: 'a text is nobody' });
  answer({ uid: 1, data: 'synchro.example' });
  expect(await Promise.all([address, version])).toEqual(['synchro.example', '5.2']);
});

test('a command gets no reply, but its reports reach the window', async () => {
  connect();
  void bridge.Install('demo', 'secret');
  await settled();
  expect(asked).toEqual(['{"function":"Install","user":"demo","password":"secret","uid":-1}']);
  expect(bridge.uid).toBe(2);

  const relayed = vi.spyOn(window, 'postMessage');
  answer({ uid: -1, type: 6 });
  answer({ uid: '-1', type: 6 });
  await settled();
  expect(relayed.mock.calls).toEqual([['{"uid":"-1","type":6}', window.location.origin]]);
});

test('a port that another window offers is ignored', async () => {
  const foreign = offerPort({ name: 'a frame' });
  const overheard = vi.fn();
  foreign.onmessage = overheard;
  connect();
  void bridge.Install('demo', 'secret');
  await settled();
  expect(asked).toHaveLength(1);
  expect(overheard).not.toHaveBeenCalled();
});

test('a reply that nobody can read ends the requests that wait for it', async () => {
  connect();
  const [first, second] = [bridge.GetVersion(), bridge.GetVersion()];
  await settled();
  answer({ data: 'for whom?' });
  await expect(first).rejects.toThrow('No uid in webview response');
  answer('no JSON');
  await expect(second).rejects.toThrow('JSON');
});
