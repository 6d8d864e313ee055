import { act, renderHook } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import type { VisitRecord } from '../records/visit';
import { addFirstToHistory } from './historyLists';
import type { ListName } from './listNews';
import type { ListResult } from './recordLists';
import { type ListRequest, useRecordList } from './useRecordList';

type Answer = { resolve: (list: ListResult<string>) => void; reject: (failure: Error) => void };

function openList(listName?: ListName) {
  const asked: (ListRequest<string> & Answer)[] = [];
  const fetchPage = (request: ListRequest<string>) =>
    new Promise<ListResult<string>>((resolve, reject) => {
      asked.push({ ...request, resolve, reject });
    });
  const { result } = renderHook(() => useRecordList(fetchPage, '', listName));
  return { asked, result };
}

const page = (...resource: string[]) => ({ resource, xTotalCount: 50 });

test('a slow answer to an earlier filter does not replace the newest one', async () => {
  const { asked, result } = openList();
  act(() => void result.current.showPage(2));
  act(() => void result.current.applyFilter('paris'));
  expect(asked[1]).toMatchObject({ page: 0, filter: 'paris' });
  await act(async () => asked[1]?.resolve(page('Paris')));
  await act(async () => asked[0]?.resolve(page('Lyon')));
  expect(result.current).toMatchObject({ list: page('Paris'), page: 0, isLoading: false });
});

test('a page that cannot be read leaves the list on display, and can be asked for again', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  const { asked, result } = openList();
  act(() => void result.current.load());
  await act(async () => asked[0]?.resolve(page('Lyon')));
  act(() => void result.current.showPage(1));
  await act(async () => asked[1]?.reject(new Error('Pas de réponse du serveur')));
  expect(result.current).toMatchObject({ list: page('Lyon'), isLoading: false });
  expect(result.current.failure?.message).toBe('Pas de réponse du serveur');

  act(() => void result.current.load());
  expect(asked[2]).toMatchObject({ page: 1 });
  expect(result.current.failure).toBeUndefined();
});

test('a list left behind comes back without a request', async () => {
  const first = openList();
  act(() => void first.result.current.applyFilter('paris'));
  await act(async () => first.asked[0]?.resolve(page('Paris')));
  const { asked, result } = openList();
  act(() => result.current.restore(first.result.current.saved));
  expect(result.current).toMatchObject({ list: page('Paris'), filter: 'paris', isLoading: false });
  expect(asked).toEqual([]);
});

test('a new record joins the beginning of a list, and has a later page read again', async () => {
  const { asked, result } = openList('visitList');
  const add = (href: string) => act(async () => addFirstToHistory('visitList', { '@href': href } as VisitRecord, 7));
  act(() => void result.current.load());
  await act(async () => asked[0]?.resolve(page('Lyon')));
  await add('/visit/1');
  expect([result.current.list.resource.length, asked.length]).toEqual([2, 1]);
  act(() => void result.current.showPage(1));
  await act(async () => asked[1]?.resolve(page('Paris')));
  await add('/visit/2');
  expect([result.current.list.resource, asked.length]).toEqual([['Paris'], 3]);
});
