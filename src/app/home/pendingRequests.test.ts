import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list } from '../../../tests/support/unit/answerRequests';
import { loadPendingCollections, loadPendingLitigations, loadPendingOrders } from './pendingRequests';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2026, 7, 31), toFake: ['Date'] }));
afterEach(() => vi.useRealTimers());

test('six months before 31 August begin on the last day of February', async () => {
  const types = list(
    { 'clntp-uid': 3, 'clntp-code': 'FAMILY_MENTREL' },
    { 'clntp-uid': 2, 'clntp-code': '4P_MENTREL' },
  );
  const requests = answerRequests({ 'collection-type': types, '': list() });
  await loadPendingOrders();
  await loadPendingLitigations(30);
  await loadPendingCollections(1, '101');
  expect(requests).toEqual([
    'order?count=24&status=0&sort=-date&date>=2026-02-28&format=json',
    'litigation?count=30&status=1&sort=-date&lit-start-date>=2026-02-28&format=json',
    'collection-type?slf-uid=1&target-use-date=2026-08-31&format=json',
    'collection?clntp-uid=2&status=0&usr-uid=101&date>=2026-02-28&fields=+note&format=json',
  ]);
});

test('a shelf without the 4P type has no checks to validate', async () => {
  const requests = answerRequests({ 'collection-type': list() });
  expect(await loadPendingCollections(1, '101')).toEqual({ resource: [], xTotalCount: 0 });
  expect(requests).toHaveLength(1);
});
