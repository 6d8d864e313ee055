import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { answerRequests, list } from '../../../tests/support/unit/answerRequests';
import type { AgendaEvent } from '../events/agendaEvent';
import { formatClockRange } from '../time/dayTimes';
import { findFreeVisitSlot, searchNextVisitSlot } from './freeSlots';

beforeEach(() => vi.useFakeTimers({ toFake: ['Date'], now: new Date('2026-03-02T10:07') }));
afterEach(() => vi.useRealTimers());

function visit(times: string) {
  const [start, end] = times.split('-');
  return {
    '@rel': 'customer-interaction',
    'cll-date': '2026-03-03',
    'cll-start-time': start || null,
    'cll-end-time': end,
  } as unknown as AgendaEvent;
}

const task = (first: string, start: string, last: string, end: string) =>
  ({
    '@rel': 'task',
    date: `2026-${first}`,
    'start-time': start,
    'end-date': `2026-${last}`,
    'end-time': end,
  }) as AgendaEvent;

const evening = ['19:00-19:15', '19:15-19:30', '19:30-19:45', '19:45-20:00'].map(visit);

test.each<[string, string, AgendaEvent[], string | undefined]>([
  ['none lies in the past', '03-02', [], '10:10 - 11:10'],
  ['a Saturday has none', '03-07', [], undefined],
  ['half an hour is left after an event', '03-03', [visit('08:30-09:00')], '09:30 - 10:30'],
  ['no time is left before an event', '03-03', [visit('09:00-10:00')], '08:00 - 09:00'],
  ['no time is left after an event that ends before the working day', '03-03', [visit('07:00-08:00')], '08:00 - 09:00'],
  ['overlapping events act as one', '03-03', ['08:00-12:00', '09:00-10:00'].map(visit), '12:30 - 13:30'],
  [
    'none ends after 18:00, also before an evening event',
    '03-03',
    ['08:00-16:45', '20:00-21:00'].map(visit),
    undefined,
  ],
  ['five visits fill a day', '03-03', [...evening, visit('20:00-21:00')], undefined],
  ['tasks are no visits', '03-03', [...evening, task('03-03', '20:00', '03-03', '21:00')], '08:00 - 09:00'],
  ['an event without an end takes no time', '03-03', [visit('08:00')], '08:00 - 09:00'],
  ['an event without a start begins with the day', '03-03', [visit('-09:00')], '09:30 - 10:30'],
  [
    'a holiday also takes the whole days between its first and last',
    '03-03',
    [task('03-02', '14:00', '03-04', '09:00')],
    undefined,
  ],
])('the first free hour: %s', (_case, day, events, expected) => {
  const slot = findFreeVisitSlot(new Date(`2026-${day}T00:00`), events);
  expect(slot && formatClockRange(slot)).toBe(expected);
});

test('the search goes on, eight days at a time, until an hour is free', async () => {
  const requests = answerRequests({
    'customer-interaction': list(),
    task: list(task('03-01', '08:00', '03-11', '11:00')),
  });
  expect((await searchNextVisitSlot(new Date()))?.start).toEqual(new Date('2026-03-11T11:30'));
  expect(requests.slice(2)).toEqual([
    'customer-interaction?format=json&cll-start-date%3E=2026-03-10&cll-end-date%3C=2026-03-17&sort=cll-date,cll-start-time,dtb-id,cll-uid&usr-uid=Me',
    'task?format=json&date%3C=2026-03-17&end-date%3E=2026-03-10&sort=date,start-time,dtb-id,app-uid&usr-uid=Me',
  ]);
});
