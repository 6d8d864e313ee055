import { AxiosError } from 'axios';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { answerRequests, record, refusal } from '../../../tests/support/unit/answerRequests';
import type { ListResult } from '../../core/lists/recordLists';
import { toastSource } from '../../core/page/notify';
import type { VisitRecord } from '../../core/records/visit';
import { apiClient } from '../../core/server/apiClient';
import { appStore } from '../../core/store/appStore';
import { addBreadcrumbs, resetBreadcrumbs } from '../../core/store/historySlice';
import { type AgendaEvent, eventKey, eventStartTime, type TaskRecord, withTaskType } from './agendaEvent';
import { deleteAgendaEvent, saveEventChange } from './eventChanges';
import { addEventToBreadcrumbs, replaceVisitInBreadcrumbs } from './eventHistory';

const visit = (uid: number, day: string, start = '09:00:00') =>
  ({
    '@rel': 'customer-interaction',
    'id-resource': `1,${uid}`,
    'cmr-uid': 7,
    'cll-date': `2026-03-${day}`,
    'cll-start-time': start,
  }) as VisitRecord;

const leave = (path: string, ...resource: AgendaEvent[]) =>
  appStore.dispatch(addBreadcrumbs({ title: path, path, visitList: { resource, xTotalCount: resource.length } }));

const savedLists = () =>
  appStore
    .getState()
    .breadcrumbs.map(({ visitList }) =>
      (visitList as ListResult<AgendaEvent>).resource.map((event) => event['id-resource']).join(' '),
    );

/** Puts a sheet with one visit into the screen history. The returned array collects each start time it gets there. */
function startsShown(): string[] {
  leave('/customer/7', visit(1, '03'));
  const starts: string[] = [];
  onTestFinished(
    appStore.subscribe(() => {
      const list = appStore.getState().breadcrumbs[0]?.visitList as ListResult<AgendaEvent>;
      for (const start of list.resource.map(eventStartTime)) if (start !== starts.at(-1)) starts.push(start);
    }),
  );
  return starts;
}

beforeEach(() => void appStore.dispatch(resetBreadcrumbs()));

test.each([
  ['stays at its second time when only the first save fails', [false, true], '11:00:00'],
  ['goes back to its first new time when the second save fails', [true, false], '10:00:00'],
  ['goes back to where it began when both saves fail', [false, false], '09:00:00'],
])('a visit that is moved twice %s', async (_case, outcomes, held) => {
  const [nine, ten, eleven] = [visit(1, '03'), visit(1, '03', '10:00:00'), visit(1, '03', '11:00:00')];
  const answers = [ten, eleven].map((sent, index) => (outcomes[index] ? record(sent) : refusal(409)));
  answerRequests({ 'customer-interaction/1,1?': () => answers.shift() ?? refusal(500) });
  const shown = startsShown();

  expect(await Promise.all([saveEventChange(nine, ten), saveEventChange(ten, eleven)])).toEqual(outcomes);
  expect([...shown.slice(0, 2), shown.at(-1)]).toEqual(['10:00:00', '11:00:00', held]);
  expect(toastSource.read()?.message).toContain('409');
});

test.each([
  ['stays when the server has saved it', record(visit(1, '03', '10:00:00')), '10:00:00', undefined],
  ['is undone when the server has not saved it', record(visit(1, '03')), '09:00:00', true],
  ['is undone when the visit cannot be read', refusal(500), '09:00:00', true],
])('a move whose answer is lost %s', async (_case, stored, held, isReadAgain) => {
  const shown = startsShown();
  answerRequests({ 'customer-interaction/1,1?': stored });
  vi.mocked(apiClient.apiPost).mockRejectedValue(new AxiosError('No answer', AxiosError.ERR_NETWORK));
  await saveEventChange(visit(1, '03'), visit(1, '03', '10:00:00'));
  const saved = appStore.getState().breadcrumbs[0]?.visitList as ListResult<AgendaEvent>;
  expect([shown.at(-1), saved.forceReload]).toEqual([held, isReadAgain]);
});

test('a moved visit that the server no longer has disappears from every list', async () => {
  leave('/customer/7', visit(1, '03'), visit(2, '04'));
  answerRequests({});
  expect(await saveEventChange(visit(1, '03'), visit(1, '03', '10:00:00'))).toBe(false);
  expect(savedLists()).toEqual(['1,2']);
});

test('a deleted task disappears from earlier screens, and the visit with the same number stays', async () => {
  const task = { '@rel': 'task', 'id-resource': '1,1' } as TaskRecord;
  leave('/agenda', visit(1, '03'), task);
  answerRequests({ 'task/1,1/delete': refusal(409) });
  await expect(deleteAgendaEvent(task)).rejects.toThrow('Impossible de supprimer la tâche');
  expect(savedLists()).toEqual(['1,1 1,1']);

  answerRequests({ 'task/1,1/delete': refusal(404) });
  await deleteAgendaEvent(task);
  const left = appStore.getState().breadcrumbs[0]?.visitList as ListResult<AgendaEvent>;
  expect(left.resource.map(eventKey)).toEqual(['customer-interaction/1,1']);
});

test('a new visit joins only its own customer’s sheet; a changed one keeps its place unless it moved', () => {
  leave('/customer/7', visit(1, '09'), visit(2, '02'));
  leave('/customer/70', visit(3, '02'));
  leave('/customer-interaction/1,1', visit(1, '09'));
  addEventToBreadcrumbs(visit(4, '02', '15:00:00'));
  expect(savedLists()).toEqual(['1,1 1,4 1,2', '1,3', '1,1']);

  replaceVisitInBreadcrumbs({ ...visit(2, '02'), 'cll-note': 'Vu' });
  expect(savedLists()[0]).toBe('1,1 1,4 1,2');
  replaceVisitInBreadcrumbs(visit(1, '01'));
  expect(savedLists()[0]).toBe('1,2 1,4 1,1');
});

test('a task keeps the name of its type when that is no longer offered', () => {
  const type = { '@rel': 'app-type', 'apptp-uid': '99', 'apptp-name': 'Inventaire' };
  expect(withTaskType({ 'apptp-uid': 99, resource: type } as TaskRecord, '99', '').resource).toEqual([type]);
});
