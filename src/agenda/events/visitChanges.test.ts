import { beforeEach, expect, test } from 'vitest';
import { answerRequests, record, refusal } from '../../../tests/support/unit/answerRequests';
import type { ListResult } from '../../core/lists/recordLists';
import type { VisitRecord } from '../../core/records/visit';
import { appStore } from '../../core/store/appStore';
import { addBreadcrumbs, resetBreadcrumbs } from '../../core/store/historySlice';
import { removeNoteFromBreadcrumbs } from '../../customers/notes/noteHistory';
import type { NoteRecord } from '../../customers/notes/noteRequests';
import { changeEvent, saveEventChange } from './eventChanges';
import { removeVisitFromBreadcrumbs, replaceVisitInBreadcrumbs } from './eventHistory';

const visit = {
  '@rel': 'customer-interaction',
  'id-resource': '1,7',
  'cmr-uid': 42,
  'cll-status': 0,
  'cll-date': '2026-03-14',
  'cll-note': '',
} as VisitRecord;

/** A note of the user's own, with the same `id-resource` as the visit. */
const ownNote = {
  '@rel': 'note',
  'id-resource': '1,7',
  context: 'cmr-shelf',
  date: '2026-03-10',
  note: 'own',
} as const;
const listOf = (...resource: object[]) => ({ resource, xTotalCount: resource.length });
const saved = <T>(name: string) => appStore.getState().breadcrumbs.map((entry) => entry[name] as ListResult<T>);
const notes = () => saved<NoteRecord>('noteList').map((list) => list.resource.map(({ note }) => note).join());

beforeEach(() => {
  appStore.dispatch(resetBreadcrumbs());
  for (const cmrUid of [42, 43]) {
    const lists = { customerList: listOf({ 'cmr-uid': cmrUid }), visitList: listOf(visit), noteList: listOf(ownNote) };
    appStore.dispatch(addBreadcrumbs({ title: 'Client', ...lists }));
  }
});

test('a visit’s report shows among its customer’s notes, and leaves a note with the same number alone', () => {
  replaceVisitInBreadcrumbs({ ...visit, 'cll-note': 'first' });
  expect(notes()).toEqual(['first,own', 'own']);
  replaceVisitInBreadcrumbs({ ...visit, 'cll-note': 'moved', 'cll-date': '2026-03-01' });
  expect(notes()).toEqual(['own,moved', 'own']);
  replaceVisitInBreadcrumbs(visit);
  expect(notes()).toEqual(['own', 'own']);

  replaceVisitInBreadcrumbs({ ...visit, 'cll-note': 'again' });
  removeNoteFromBreadcrumbs(ownNote);
  expect(notes()).toEqual(['again', '']);
  removeVisitFromBreadcrumbs(visit);
  expect(saved('noteList')).toEqual([listOf(), listOf()]);
});

test('changes of a visit that overlap are all saved, except a failed one, which leaves no trace', async () => {
  const answers = [record({ 'cll-note': 'Réassort', stamp: 1 }), refusal(500), record({ 'cll-status': 1 })];
  const requests = answerRequests({ 'customer-interaction/1,7': () => answers.shift() ?? refusal(404) });
  const changes = [{ 'cll-note': 'Réassort' }, { 'cll-date': '2026-04-01' }, { 'cll-status': 1 }];
  const outcomes = await Promise.allSettled(changes.map((change) => changeEvent(visit, change)));

  const whole = { ...visit, 'cll-note': 'Réassort', 'cll-status': 1, stamp: 1 };
  expect(outcomes.map(({ status }) => status)).toEqual(['fulfilled', 'rejected', 'fulfilled']);
  expect(requests.at(-1)).toBe(`customer-interaction/1,7?format=json ${JSON.stringify({ resource: whole })}`);
  expect(saved('visitList')).toEqual([listOf(whole), listOf(whole)]);
});

test('a visit that is dragged while its report is being saved keeps that report', async () => {
  const requests = answerRequests({ 'customer-interaction/1,7': record({}) });
  await Promise.all([
    changeEvent(visit, { 'cll-note': 'Réassort' }),
    saveEventChange(visit, { ...visit, 'cll-date': '2026-04-01' }),
  ]);
  expect(requests.at(-1)).toContain('"cll-date":"2026-04-01","cll-note":"Réassort"');
  expect(saved('visitList')[0]?.resource[0]).toMatchObject({ 'cll-date': '2026-04-01', 'cll-note': 'Réassort' });
});

test.each([
  [2, 'fulfilled'],
  [3, 'fulfilled'],
  [1, 'rejected'],
])('a refused validation of a visit that the server holds at status %i is %s', async (status, outcome) => {
  const answers = [refusal(409), record({ ...visit, 'cll-status': status })];
  answerRequests({ 'customer-interaction/1,7': () => answers.shift() ?? refusal(404) });
  expect(await Promise.allSettled([changeEvent(visit, { 'cll-status': 2 })])).toMatchObject([{ status: outcome }]);
});
