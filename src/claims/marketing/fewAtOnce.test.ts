import { expect, test, vi } from 'vitest';
import { fewAtOnce } from './fewAtOnce';

test('a request waits until another one has ended, even by a failure', async () => {
  const inLine = fewAtOnce(2);
  const running: { resolve(answer: string): void; reject(failure: Error): void }[] = [];
  const ask = () => inLine(() => new Promise<string>((resolve, reject) => running.push({ resolve, reject })));
  const [first, , third] = [ask(), ask(), ask(), ask()];
  expect(running).toHaveLength(2);

  running[0]?.reject(new Error('no answer'));
  await expect(first).rejects.toThrow('no answer');
  await vi.waitFor(() => expect(running).toHaveLength(3));
  running[2]?.resolve('third');
  expect(await third).toBe('third');
  await vi.waitFor(() => expect(running).toHaveLength(4));
});
