import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { answerRequests, record } from '../../../tests/support/unit/answerRequests';
import { apiClient } from '../../core/server/apiClient';
import { useCustomerBag } from './useCustomerBag';

const customers = [1, 2, 3].map((uid) => ({ '@rel': 'customer', 'cmr-uid': uid }));

test('two customers removed in a row both stay removed', async () => {
  answerRequests({ 'customer-bag/1,5': record({ 'dtb-id': 1, 'cmrbg-uid': 5, resource: customers }) });
  const { result } = renderHook(() => useCustomerBag('1,5'));
  await act(() => result.current.load());

  // The server answers with what it was sent.
  vi.spyOn(apiClient, 'apiPost').mockImplementation(async (_, body) => ({ data: body }) as never);
  await act(async () => {
    await Promise.all([result.current.remove(1), result.current.remove(2)]);
  });
  expect(result.current.customers.map((customer) => customer['cmr-uid'])).toEqual([3]);
});
