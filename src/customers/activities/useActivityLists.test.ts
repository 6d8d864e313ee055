/*
 * Tests when `useActivityLists` reads, what it keeps after a failure, and how restored lists and
 * removals mix with reads under way. `open` renders the hook with a fixed array of kinds and a
 * host that `rerender` can replace. Each test supplies its own `read`, and so decides when and how
 * the answer comes.
 */
import { act, renderHook } from '@testing-library/react';
import { beforeEach, expect, test, vi } from 'vitest';
import { defaultAppConfig } from '../../core/config/defaultAppConfig';
import { removeFromHistory } from '../../core/lists/historyLists';
import type { Identified, ListResult } from '../../core/lists/recordLists';
import type { HistoryEntry } from '../../core/store/historySlice';
import type { ActivityAnswer, ActivityHost, ActivityKind } from './activityKind';
import { customerRights } from './customerRights';
import { useActivityLists } from './useActivityLists';

beforeEach(() => {
  // Keeps the failures that these tests provoke out of the test output.
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
});

/**
 * Gives a new object at each call, so a rerender with it runs the reading effect again. Lists that
 * were already asked for must still not be read twice.
 */
const host = (known: Partial<ActivityHost>): ActivityHost => ({
  cmrUid: '7',
  isCompact: false,
  rights: customerRights({ user: null, config: defaultAppConfig }),
  ...known,
});

const records = (...ids: string[]): ListResult<Identified> => ({
  resource: ids.map((id) => ({ 'id-resource': id })),
  xTotalCount: ids.length,
});

const row = (name: string, read: () => Promise<ActivityAnswer<Identified>>, more: Partial<ActivityKind> = {}) =>
  ({ name, listName: `${name}List`, readWhen: 'first-display', read, Cards: () => null, ...more }) as ActivityKind;

/**
 * `kinds` has to stay the same array between renders, because the hook's effect and memo depend on
 * it.
 */
function open(kinds: ActivityKind[], known: Partial<ActivityHost> = {}, saved?: Partial<HistoryEntry>) {
  const view = renderHook(
    ({ host }) => {
      const activities = useActivityLists(kinds, host);
      return { ...activities, kinds, of: (place: number) => activities.listOf((kinds[place] as ActivityKind).name) };
    },
    { initialProps: { host: host(known) } },
  );
  // Runs after the mount has started its reads but before any answer arrives. For a list that may
  // be kept, `restore` registers a newer request, so the answer of the first read is ignored.
  if (saved) act(() => view.result.current.restore(saved as HistoryEntry));
  return view;
}

test('each list is read as soon as the shelf or customer that it needs is known', async () => {
  const asked: string[] = [];
  const read = (name: string) => async () => {
    asked.push(name);
    return records('1');
  };
  const kinds = [
    row('plain', read('plain')),
    row('shelf', read('shelf'), { needsShelf: true }),
    row('customer', read('customer'), { needsCustomer: true }),
  ];
  // An empty `cmrUid` means that the customer's id is not known yet, and holds back even a kind
  // without other needs.
  const { rerender } = open(kinds, { cmrUid: '' });
  await act(async () => {});
  expect(asked).toEqual([]);
  rerender({ host: host({}) });
  expect(asked).toEqual(['plain']);
  // The shelf alone frees only `shelf`; `customer` waits for the next rerender, which adds the
  // record.
  rerender({ host: host({ slfUid: 4 }) });
  rerender({ host: host({ slfUid: 4, customer: { 'cmr-uid': 7 } }) });
  await act(async () => {});
  expect(asked).toEqual(['plain', 'shelf', 'customer']);
});

test('a list that fails shows the error, can be tried again, and is not saved while incomplete', async () => {
  // Three answers in turn: a rejection, a partial list that carries its own `failure`, and, once
  // the array is empty, the complete list of two records.
  const answers = [Promise.reject(new Error('Pas de réponse')), { ...records('1'), failure: new Error('Visites') }];
  const { result } = open([row('note', async () => (await answers.shift()) ?? records('1', '2'))]);
  await act(async () => {});
  // A rejected read leaves no `list` at all, unlike the partial answer that follows.
  expect(result.current.of(0)).toEqual({ isLoading: false, failure: new Error('Pas de réponse') });

  const retry = () => act(() => result.current.read(result.current.kinds[0] as ActivityKind));
  await retry();
  expect(result.current.of(0)).toMatchObject({ list: records('1'), failure: new Error('Visites') });
  // The partial list is shown but not saved, because its `failure` marks it as incomplete.
  expect(result.current.saved).toEqual({});
  await retry();
  // The good answer sets `failure` back to undefined, and this is what lets the list into `saved`.
  expect(result.current.saved).toEqual({ noteList: records('1', '2') });
});

test('a return restores the lists, and reads only those again that need it', async () => {
  const read = vi.fn(async () => records('new'));
  const kinds = [row('kept', read), row('fresh', read, { readWhen: 'every-return' }), row('unread', read)];
  const { result } = open(kinds, {}, { title: 'Client', keptList: records('old'), freshList: records('old') });
  expect(result.current.of(1).list).toEqual(records('old'));
  await act(async () => {});
  // `kept` holds on to its restored list. `fresh` showed its old list first and then took the
  // answer, because `every-return` leaves its request valid. `unread` had nothing saved.
  expect([0, 1, 2].map((place) => result.current.of(place).list?.resource[0]?.['id-resource'])).toEqual([
    'old',
    'new',
    'new',
  ]);
});

test('a record that is removed while its list is being read does not come back', async () => {
  // Takes the `resolve` of the pending read, so that the test can remove a record before the
  // answer arrives.
  let answer = (_list: ListResult<Identified>) => {};
  const { result } = open([row('note', () => new Promise((resolve) => (answer = resolve)))]);
  act(() => removeFromHistory('noteList', { 'id-resource': '1' }));
  await act(async () => answer(records('1', '2')));
  // The late answer still contains record 1. The removal is applied to it, and the total drops
  // from 2 to 1 as well.
  expect(result.current.of(0).list).toEqual(records('2'));
});
