import { expect, test } from 'vitest';
import type { ActivityKind } from './activityKind';
import { type ActivityView, startView, withPage } from './activityView';

const kinds = [
  { name: 'orders', groups: { all: 'all', choices: [] } },
  { name: 'notes', groups: { all: 'all', choices: [], isKept: true } },
  { name: 'visits', hasFuture: true },
] as unknown as ActivityKind[];

const period = { threeLastMonth: true, startDate: new Date(2026, 0, 1), endDate: new Date(2026, 2, 31) };
const narrowed = (open: string): ActivityView => ({
  ...startView(),
  open,
  filtered: open,
  period,
  page: 1,
  groups: { orders: 'canceled', notes: 'visit-notes' },
});

test('going to the overview and back keeps the filters of a list', () => {
  const overview = withPage(narrowed('orders'), undefined, kinds);
  expect(withPage(overview, 'orders', kinds)).toEqual(narrowed('orders'));
});

test('another list starts with its latest records, on the first page', () => {
  const onNotes = withPage(narrowed('orders'), 'notes', kinds);
  expect(onNotes).toMatchObject({ page: 0, period: { lastActivities: true }, groups: { notes: 'visit-notes' } });
  const back = withPage(onNotes, 'orders', kinds);
  expect(back.groups).toEqual({ notes: 'visit-notes' });
});

test('the page of visits always starts with the latest', () => {
  const back = withPage(narrowed('visits'), 'visits', kinds);
  expect(back).toMatchObject({ page: 0, period: { lastActivities: true } });
});

test('on the compact screens every list keeps its filter until another one is opened', () => {
  expect(withPage(narrowed('visits'), 'visits', kinds, true).period).toBe(period);
  expect(withPage(narrowed('orders'), 'notes', kinds, true).groups.notes).toBeUndefined();
});
