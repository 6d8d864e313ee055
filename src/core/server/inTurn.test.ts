import { expect, test } from 'vitest';
import { heldBack } from '../../../tests/support/heldBack';
import { inTurn } from './inTurn';

test('the posts of one record wait for each other, also after a failure; those of another do not', async () => {
  const sent: string[] = [];
  const post = (name: string) => async () => sent.push(name);
  const refusal = heldBack();

  const first = inTurn('order/1', () => refusal.until.then(() => Promise.reject(new Error('refused'))));
  const second = inTurn('order/1', post('second'));
  await inTurn('order/2', post('other'));
  expect(sent).toEqual(['other']);

  refusal.letGo();
  await expect(first).rejects.toThrow('refused');
  await Promise.all([second, inTurn('order/1', post('third'))]);
  expect(sent).toEqual(['other', 'second', 'third']);
});
