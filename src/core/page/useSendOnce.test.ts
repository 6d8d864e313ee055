import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { useSendOnce } from './useSendOnce';

test('who leaves while a form is sent and opens it again waits for that answer, and sends nothing twice', async () => {
  let arrive = (_answer: string) => {};
  const send = vi.fn(() => new Promise<string>((resolve) => (arrive = resolve)));
  const left = renderHook(() => useSendOnce('note', () => {}));
  void left.result.current(send);
  left.unmount();

  const onSent = vi.fn();
  const form = renderHook(() => useSendOnce('note', onSent));
  void form.result.current(send);
  await act(async () => arrive('stored'));
  expect([send.mock.calls.length, onSent.mock.calls]).toEqual([1, [['stored']]]);

  void form.result.current(send);
  expect(send).toHaveBeenCalledTimes(2);
});
