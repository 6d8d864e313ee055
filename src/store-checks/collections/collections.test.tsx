import { fireEvent, screen } from '@testing-library/react';
import { afterEach, expect, test, vi } from 'vitest';
import { answerRequests, list, record, refusal } from '../../../tests/support/unit/answerRequests';
import { renderInApp } from '../../../tests/support/unit/renderInApp';
import { asList, listOfOne } from '../../core/lists/recordLists';
import { apiClient } from '../../core/server/apiClient';
import { appStore } from '../../core/store/appStore';
import { draftNamed, forgetDrafts, hasDraft } from '../../core/store/drafts';
import { addBreadcrumbs, resetBreadcrumbs } from '../../core/store/historySlice';
import { setUsrUid } from '../../core/store/userSlice';
import { CollectionList, ProductCollectionList } from './cards/CollectionList';
import type { CollectionRecord } from './collectionRecords';
import {
  createCollection,
  deleteCollection,
  fetchCustomerCollections,
  fetchShelfCollections,
} from './collectionRequests';

const check = (uid: number, fields: Partial<CollectionRecord> = {}): CollectionRecord => ({
  'id-resource': `1,${uid}`,
  'dtb-id': 1,
  uid,
  date: '2026-03-14',
  status: 0,
  'brd-uid': 1,
  'brd-name': `Brand ${uid}`,
  'slf-uid': 1,
  'clntp-uid': 3,
  'cmr-uid': 5,
  'usr-uid': 101,
  ...fields,
});

afterEach(() => {
  appStore.dispatch(resetBreadcrumbs());
  forgetDrafts('collection 1,7');
});

test('requests for checks are written as the server reads them', async () => {
  const requests = answerRequests({ collection: list() });
  await fetchCustomerCollections(5, [2, 3], 1000);
  await fetchShelfCollections({ typeUid: 2, status: 0, usrUid: '101', since: '2026-03-14' });
  expect(requests).toEqual([
    "collection?cmr-uid=5&clntp-uid='2'&clntp-uid='3'&count=1000&fields=+note&format=json",
    'collection?clntp-uid=2&status=0&usr-uid=101&date>=2026-03-14&fields=+note&format=json',
  ]);
});

test("a new check shows in the lists of earlier screens, but not in another customer's, nor in an open check", async () => {
  answerRequests({ collection: record(check(8)) });
  for (const [path, cmrUid, collectionList] of [
    ['/customer/5', 5, asList([check(7)])],
    ['/customer/6', 6, asList([check(7)])],
    ['/collection-4p/1,7', 5, listOfOne(check(7))],
  ] as const) {
    const lists = { collectionList, customerList: { resource: [{ 'cmr-uid': cmrUid }] } };
    appStore.dispatch(addBreadcrumbs({ title: path, path, ...lists }));
  }
  await createCollection({});
  expect(appStore.getState().breadcrumbs.map((entry) => entry.collectionList)).toMatchObject([
    { resource: [{ uid: 8 }, { uid: 7 }] },
    { resource: [{ uid: 7 }] },
    { resource: [{ uid: 7 }] },
  ]);
});

test.each([
  [401, "Vous n'avez pas la permission pour supprimer ce relevé"],
  [500, 'Refused 500'],
  [404, undefined],
])('a deletion that meets %i says "%s", and ends the draft only when the check is gone', async (status, text) => {
  answerRequests({ 'collection/1,7?': record({ uid: 7 }) });
  vi.spyOn(apiClient, 'apiPost').mockResolvedValue(refusal(status) as never);
  draftNamed('collection 1,7').write({ lines: {} });
  expect(await deleteCollection('1,7').catch((failure: Error) => failure.message)).toBe(text);
  expect(hasDraft('collection 1,7')).toBe(text !== undefined);
});

test('wide cards let the user delete only his own open checks, and name the customer on the home screen', async () => {
  appStore.dispatch(setUsrUid('101'));
  answerRequests({ 'customer/5': record({ name: 'Épicerie du Port' }), 'collection/1,1/delete': record({}) });
  const checks = [check(1, { '@can-delete': true }), check(2), check(3, { 'usr-uid': 105, '@can-delete': true })];
  appStore.dispatch(addBreadcrumbs({ title: 'Client', collectionList: asList(checks) }));
  renderInApp(<ProductCollectionList collectionList={checks} isHomePage />);
  expect(await screen.findAllByText('Épicerie du Port')).toHaveLength(3);
  const menus = screen.getAllByRole<HTMLButtonElement>('button', { name: /^Plus d'actions/ });
  expect(menus.map((menu) => menu.disabled)).toEqual([false, true]);

  fireEvent.click(screen.getByRole('button', { name: /Brand 1/ }));
  fireEvent.click(screen.getByRole('menuitem'));
  fireEvent.click(screen.getByRole('button', { name: 'Supprimer' }));
  await vi.waitFor(() =>
    expect(appStore.getState().breadcrumbs.at(-1)?.collectionList).toEqual(asList(checks.slice(1))),
  );
});

test('a compact card opens the screen of its type, and its menu opens also when the user may not delete', () => {
  const types = [{ 'clntp-uid': 3, 'clntp-code': 'FAMILY_MENTREL', 'brd-uid': 1 }];
  // Some servers write these numbers as texts.
  const sent = JSON.parse(JSON.stringify(check(2), (_name, value) => (typeof value === 'number' ? `${value}` : value)));
  renderInApp(<CollectionList collectionList={[sent]} collectionTypeList={types} />);
  expect(screen.getByRole('link').getAttribute('href')).toBe('/collection-family/1,2');
  fireEvent.click(screen.getByRole('button'));
  expect(screen.getByRole('menuitem').getAttribute('aria-disabled')).toBe('true');
});
