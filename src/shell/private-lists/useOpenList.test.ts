/*
 * Checks that changes of one list wait for each other.
 */
import { act, renderHook } from '@testing-library/react';
import { expect, test } from 'vitest';
import { useOpenList } from './useOpenList';

const without = (entry: number) => async (list: number[]) => list.filter((other) => other !== entry);
const refused = () => Promise.reject(new Error('Refused'));

test('two entries removed in a row both stay removed, also around a removal that fails', async () => {
  const { result } = renderHook(() => useOpenList('list/1,5', async () => [1, 2, 3]));
  await act(() => result.current.load());

  // All three start at once but run in turn: [1, 2, 3] becomes [2, 3], the refusal changes
  // nothing, and the last leaves [3].
  await act(() => Promise.all([without(1), refused, without(2)].map(result.current.remove)));
  expect(result.current.answer).toEqual([3]);
});
