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

/** The starts at which a sheet shows its only visit, one after the other. */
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
  ['a failed first save does not undo the second', [false, true], '11:00:00'],
  ['a failed second save goes back to the first', [true, false], '10:00:00'],
  ['two failed saves go back to where it began', [false, false], '09:00:00'],
])('%s', async (_case, outcomes, held) => {
  const [nine, ten, eleven] = [visit(1, '03'), visit(1, '03', '10:00:00'), visit(1, '03', '11:00:00')];
  const answers = [ten, eleven].map((sent, index) => (outcomes[index] ? record(sent) : refusal(409)));
  answerRequests({ 'customer-interaction/1,1?': () => answers.shift() ?? refusal(500) });
  const shown = startsShown();

  expect(await Promise.all([saveEventChange(nine, ten), saveEventChange(ten, eleven)])).toEqual(outcomes);
  expect([...shown.slice(0, 2), shown.at(-1)]).toEqual(['10:00:00', '11:00:00', held]);
  expect(toastSource.read()?.message).toContain('409');
});

test.each([
  ['that the server holds stays', record(visit(1, '03', '10:00:00')), '10:00:00', undefined],
  ['that it does not hold goes back', record(visit(1, '03')), '09:00:00', true],
  ['that cannot be looked up goes back', refusal(500), '09:00:00', true],
])('without an answer a move %s', async (_case, stored, held, isReadAgain) => {
  const shown = startsShown();
  answerRequests({ 'customer-interaction/1,1?': stored });
  vi.mocked(apiClient.apiPost).mockRejectedValue(new AxiosError('No answer', AxiosError.ERR_NETWORK));
  await saveEventChange(visit(1, '03'), visit(1, '03', '10:00:00'));
  const saved = appStore.getState().breadcrumbs[0]?.visitList as ListResult<AgendaEvent>;
  expect([shown.at(-1), saved.forceReload]).toEqual([held, isReadAgain]);
});

test('a moved visit that the server no longer has leaves every list', async () => {
  leave('/customer/7', visit(1, '03'), visit(2, '04'));
  answerRequests({});
  expect(await saveEventChange(visit(1, '03'), visit(1, '03', '10:00:00'))).toBe(false);
  expect(savedLists()).toEqual(['1,2']);
});

test('a deleted task leaves earlier screens, and the visit with its number stays', async () => {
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

test('a task whose type is no longer on offer keeps the name of it', () => {
  const type = { '@rel': 'app-type', 'apptp-uid': '99', 'apptp-name': 'Inventaire' };
  expect(withTaskType({ 'apptp-uid': 99, resource: type } as TaskRecord, '99', '').resource).toEqual([type]);
});
