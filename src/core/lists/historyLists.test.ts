import { beforeEach, expect, test } from 'vitest';
import type { VisitRecord } from '../records/visit';
import { appStore } from '../store/appStore';
import { addBreadcrumbs, type HistoryEntry, resetBreadcrumbs } from '../store/historySlice';
import { addFirstToHistory, removeFromHistory, replaceInHistory } from './historyLists';

const visit = (id: string, date = '') => ({ 'id-resource': id, date }) as VisitRecord & { date: string };
const saved = () => appStore.getState().breadcrumbs;
const listOf = (position: number) => {
  const list = saved()[position]?.visitList as { resource: { 'id-resource': string }[]; xTotalCount: number };
  return [list.resource.map((record) => record['id-resource']).join(' '), list.xTotalCount];
};

beforeEach(() => {
  appStore.dispatch(resetBreadcrumbs());
  const lists = [
    { resource: [visit('1', '2026-03-14'), visit('2', '2026-03-01')], xTotalCount: 40, types: [5] },
    undefined,
  ];
  for (const visitList of [...lists, { resource: [visit('1')], xTotalCount: 1 }, { resource: [] }]) {
    appStore.dispatch(addBreadcrumbs({ title: 'Visits', page: 3, ...(visitList && { visitList }) }));
  }
});

test('a new record shows first on every earlier screen that lists its kind', () => {
  addFirstToHistory('visitList', visit('9'), 1);
  expect([listOf(0), listOf(2), listOf(3)]).toEqual([
    ['9 1 2', 41],
    ['9 1', 2],
    ['9', 1],
  ]);
  expect(saved()[0]).toMatchObject({ page: 3, visitList: { types: [5] } });
  expect(saved()[1]).toEqual({ title: 'Visits', page: 3 });
});

test('a new record takes its place in a sorted list, and stays away from screens that it does not belong to', () => {
  const newestFirst = (a: { date: string }, b: { date: string }) => b.date.localeCompare(a.date);
  const longLists = (entry: HistoryEntry) => (entry.visitList as { xTotalCount: number }).xTotalCount > 1;
  addFirstToHistory('visitList', visit('9', '2026-03-08'), longLists, newestFirst);
  expect([listOf(0), listOf(2)]).toEqual([
    ['1 9 2', 41],
    ['1', 1],
  ]);
});

test('a record removed is gone from every earlier screen, and no longer counted', () => {
  removeFromHistory('visitList', visit('1'));
  expect([listOf(0), listOf(2)]).toEqual([
    ['2', 39],
    ['', 0],
  ]);
});

test('a record changed shows changed, and screens without it stay untouched', () => {
  const untouched = saved()[3];
  replaceInHistory('visitList', visit('2', '2026-04-01'));
  expect(saved()[0]?.visitList).toMatchObject({ resource: [{}, { date: '2026-04-01' }], xTotalCount: 40 });
  expect(saved()[3]).toBe(untouched);
});
