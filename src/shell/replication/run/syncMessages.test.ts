import { expect, test, vi } from 'vitest';
import { parseSyncMessage } from './syncMessages';

const ownOrigin = window.location.origin;
const message = (values: object) => JSON.stringify({ uid: '-1', type: 5, prompt: 'Interrompu', id: '7', ...values });

test.each<[string, unknown, Partial<MessageEvent>, object | undefined]>([
  ['of the host', message({}), {}, { type: 'RepMsgAborted', prompt: 'Interrompu', id: '7' }],
  [
    'with a type as text',
    message({ type: '15', prompt: 3, id: undefined }),
    {},
    { type: 'RepMsgProgressPos', prompt: '3', id: '' },
  ],
  ['of a type that nobody knows', message({ type: 33 }), {}, undefined],
  ['of a frame', message({}), { source: {} as Window }, undefined],
  ['of another origin', message({}), { origin: 'https://elsewhere.example' }, undefined],
  ['that answers a request', message({ uid: -1 }), {}, undefined],
  ['that is no text', { action: 'close' }, {}, undefined],
])('only what the host reports about a run is read: a window message %s', (_, data, sender, expected) => {
  vi.spyOn(console, 'info').mockImplementation(() => {});
  const warned = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(parseSyncMessage({ data, source: window, origin: ownOrigin, ...sender } as MessageEvent)).toEqual(expected);
  expect(warned).toHaveBeenCalledTimes(String(data).includes('33') ? 1 : 0);
});
