import { beforeEach, expect, test } from 'vitest';
import { asList, type ListResult, listOfOne } from '../../core/lists/recordLists';
import { appStore } from '../../core/store/appStore';
import { addBreadcrumbs, resetBreadcrumbs } from '../../core/store/historySlice';
import { addLitigationPictureToBreadcrumbs, addLitigationToBreadcrumbs } from './litigationHistory';
import type { LitigationRecord } from './litigationRecord';

const of = (cmrUid: number) => ({ customerList: { resource: [{ 'cmr-uid': cmrUid }], xTotalCount: 1 } });

const screens = {
  sheet: { path: '/customer/7', ...of(7) },
  visit: { path: '/customer-interaction/1,3', ...of(7) },
  otherSheet: { path: '/customer/8', ...of(8) },
  claim: { path: '/customer/7/litigation/1,5', ...of(7), litigationList: listOfOne(undefined) },
  location: { path: '/subcustomer/70', ...of(7) },
  element: { path: '/subcustomer/70/inventory/1,2/A%2F1' },
  otherElement: { path: '/subcustomer/70/inventory/1,2/B' },
  ticket: { path: '/ticket/1,6', ...of(70), litigationList: listOfOne(undefined) },
};

beforeEach(() => {
  appStore.dispatch(resetBreadcrumbs());
  for (const [title, entry] of Object.entries(screens)) {
    appStore.dispatch(addBreadcrumbs({ title, litigationList: asList([]), ...entry }));
  }
});

test.each([
  [{ 'cmr-uid': 7 }, ['sheet', 'visit']],
  [{ 'cmr-uid': 70 }, ['location']],
  [{ 'cmr-uid': 70, 'lit-info-a1': 'A/1' }, ['location', 'element']],
])('a new record %o is added only to the lists that would show it', (fields, titles) => {
  addLitigationToBreadcrumbs({ '@href': '/litigation/1,9', 'id-resource': '1,9', 'lit-uid': 9, ...fields });
  const listing = appStore
    .getState()
    .breadcrumbs.filter((entry) => (entry.litigationList as ListResult<LitigationRecord>).xTotalCount === 1);
  expect(listing.map(({ title }) => title)).toEqual(titles);
});

test("a claim's picture is not added to other records with the same number", () => {
  for (const path of ['/customer/7/litigation/1,3', '/customer-interaction/1,3', '/media/1,3']) {
    appStore.dispatch(addBreadcrumbs({ title: path, path, mediaList: { resource: [], xTotalCount: 0 } }));
  }
  addLitigationPictureToBreadcrumbs('1,3', { 'id-resource': '1,70', 'cmr-uid': 9 });
  const showing = appStore
    .getState()
    .breadcrumbs.filter(({ mediaList }) => (mediaList as ListResult<LitigationRecord> | undefined)?.xTotalCount === 1);
  expect(showing.map(({ path }) => path)).toEqual(['/customer/7/litigation/1,3']);
});
