import { expect, test } from 'vitest';
import { listOfOne } from '../../core/lists/recordLists';
import { appStore } from '../../core/store/appStore';
import { addBreadcrumbs } from '../../core/store/historySlice';
import { addContactToBreadcrumbs } from './contactHistory';

test('a new contact joins the lists of earlier screens, but not those of another customer or a single contact', () => {
  const contact = { 'id-resource': '1' };
  const contactList = { resource: [contact], xTotalCount: 1 };
  const sheet = (cmrUid: number) => ({ customerList: { resource: [{ 'cmr-uid': cmrUid }], xTotalCount: 1 } });
  for (const entry of [
    { path: '/contacts' },
    sheet(7),
    sheet(8),
    { path: '/contact/1', contactList: listOfOne(contact) },
  ]) {
    appStore.dispatch(addBreadcrumbs({ title: '', contactList, ...entry }));
  }
  addContactToBreadcrumbs({ 'id-resource': '9' }, '7');
  const totals = appStore.getState().breadcrumbs.map((entry) => (entry.contactList as typeof contactList).xTotalCount);
  expect(totals).toEqual([2, 2, 1, 1]);
});
