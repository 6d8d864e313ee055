import { act, renderHook, waitFor } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { type Answer, fakeServer } from '../../../tests/support/unit/fakeServer';
import { EmbeddedServiceConnection } from '../connection/connectionKinds';
import { connexionManager } from '../connection/connexionManager';
import { initialBriselState } from '../store/editorState';
import { usePlanogramList } from './usePlanogramList';

test('a planogram that was deleted while its list was read again is gone from it, and an emptied page is read again', async () => {
  vi.spyOn(console, 'info').mockImplementation(() => undefined);
  connexionManager.connexion = new EmbeddedServiceConnection();
  let confirm = (_answer: Answer) => {};
  const deletion = new Promise<Answer>((resolve) => {
    confirm = resolve;
  });
  const planograms = ['1,7', '1,8'].map((id) => ({ 'id-resource': id }));
  fakeServer(({ url }) => (url.includes('delete') ? deletion : [200, { resource: { resource: planograms } }]));
  const { result } = renderHook(() => usePlanogramList(initialBriselState.planogramsearch.params));
  const listed = () => result.current.page?.resource.map((planogram) => planogram['id-resource']);
  await waitFor(() => expect(listed()).toEqual(['1,7', '1,8']));

  const [first] = result.current.page?.resource ?? [];
  const removal = first && result.current.remove(first);
  act(() => void result.current.retry());
  await waitFor(() => expect(listed()).toEqual(['1,7', '1,8']));
  confirm([200]);
  await act(async () => removal);
  expect(listed()).toEqual(['1,8']);

  const [last] = result.current.page?.resource ?? [];
  await act(async () => last && result.current.remove(last));
  await waitFor(() => expect(listed()).toEqual(['1,7', '1,8']));
});
