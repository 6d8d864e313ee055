import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { heldBack } from '../../../tests/support/heldBack';
import { answerRequests, list, refusal } from '../../../tests/support/unit/answerRequests';
import { inStore } from '../../../tests/support/unit/inStore';
import type { TaskRecord } from './agendaEvent';
import { addEventToBreadcrumbs } from './eventHistory';
import { useEvents } from './useEvents';

/** A task that somebody else has put into the user's agenda. */
const task = (uid: number) =>
  ({
    '@rel': 'task',
    'id-resource': `1,${uid}`,
    date: '2026-03-02',
    'start-time': '09:00:00',
    resource: { '@rel': 'user-data', 'usr-uid': 5 },
  }) as TaskRecord;

test('a task that is created while its week is read again shows in it, and a failed read is reported', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const read = heldBack();
  answerRequests({
    'customer-interaction?': refusal(500),
    'task?': async () => {
      await read.until;
      return list(task(1));
    },
  });
  const { result } = renderHook(() => useEvents({ from: '2026-03-02', to: '2026-03-08' }), inStore);
  act(() => result.current.restore({ from: '2026-03-02', to: '2026-03-08' }, [task(1)]));
  act(() => addEventToBreadcrumbs(task(2)));
  read.letGo();
  await vi.waitFor(() => expect(result.current.failure).toBeDefined());
  expect(result.current.events.map((event) => event['id-resource'])).toEqual(['1,1', '1,2']);
});
