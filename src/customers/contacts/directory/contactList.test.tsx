import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test } from 'vitest';
import { answerRequests, list } from '../../../../tests/support/unit/answerRequests';
import { inStore } from '../../../../tests/support/unit/inStore';
import { withoutRecord } from '../../../core/lists/recordLists';
import '../../../core/translator';
import { useContactList } from './useContactList';

test('deleting the last contact of the last page shows the page before', async () => {
  const requests = answerRequests({ contact: list({ 'id-resource': '1,1' }) });
  const { result } = renderHook(useContactList, inStore);
  const last = { 'id-resource': '1,49' };
  act(() => result.current.restore({ title: '', contactList: { resource: [last], xTotalCount: 49 }, page: 2 }));
  expect(requests).toEqual([]);
  act(() => result.current.changeList((contacts) => withoutRecord(contacts, last)));
  await waitFor(() => expect(result.current.list.resource).toEqual([{ 'id-resource': '1,1' }]));
  expect([result.current.page, requests.length]).toEqual([1, 1]);
  expect(requests[0]).toContain('offset=24');
});
