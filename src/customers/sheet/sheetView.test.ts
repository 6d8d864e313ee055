import { expect, test } from 'vitest';
import type { ActivityKind } from '../activities/activityKind';
import { SheetTab } from './sheetTabs';
import { type SheetView, startView, withTab } from './sheetView';

const orders = { name: 'orders', groups: { all: 'all', choices: [] } } as unknown as ActivityKind;
const notes = { name: 'notes', groups: { all: 'all', choices: [], isKept: true } } as unknown as ActivityKind;
const visits = { name: 'visits', hasFuture: true } as ActivityKind;

const period = { threeLastMonth: true, startDate: new Date(2026, 0, 1), endDate: new Date(2026, 2, 31) };
const narrowed = (tab: SheetTab): SheetView => ({
  ...startView(),
  tab,
  filterTab: tab,
  period,
  page: 1,
  groups: { orders: 'canceled', notes: 'visit-notes' },
});

test('a look at the overview leaves the filters of a list alone', () => {
  const overview = withTab(narrowed(SheetTab.Orders), SheetTab.Overview);
  expect(withTab(overview, SheetTab.Orders, orders)).toEqual(narrowed(SheetTab.Orders));
});

test('another list starts with its latest records, on its first page', () => {
  const onNotes = withTab(narrowed(SheetTab.Orders), SheetTab.Notes, notes);
  expect(onNotes).toMatchObject({ page: 0, period: { lastActivities: true }, groups: { notes: 'visit-notes' } });
  const back = withTab(onNotes, SheetTab.Orders, orders);
  expect(back.groups).toEqual({ notes: 'visit-notes' });
});

test('visits always start with the latest', () => {
  const back = withTab(narrowed(SheetTab.Visits), SheetTab.Visits, visits);
  expect(back).toMatchObject({ page: 0, period: { lastActivities: true } });
});
