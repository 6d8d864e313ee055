/*
 * Builds agenda tasks for three users, from last week to next week. `task` fills the fields they
 * share, and `sampleTasks` lists the plans and numbers them by their place in the list.
 */
import type { Fields } from '../../records';
import { time, weekDay } from '../days';
import { BUSY_COLLEAGUE, DEMO, RAYONS } from '../team';

/**
 * The first of `days` gives the start date and the last the end date: `[3, 4]` from 22:00 to 1:30
 * runs from Thursday into Friday, while a single day gives both. `more` is spread last, so it can
 * replace any default, even with `undefined`.
 */
const task = (usrUid: number, type: number, days: number[], start: string, end: string, more?: Fields) => ({
  'usr-uid': usrUid,
  'apptp-uid': type,
  date: weekDay(days[0] ?? 0),
  'end-date': weekDay(days.at(-1) ?? 0),
  'start-time': start,
  'end-time': end,
  note: '',
  '@can-modify': true,
  '@can-delete': true,
  ...more,
});

/** Days count from Monday of the present week. The first is task 1,501. */
export function sampleTasks(): Fields[] {
  const tasks = [
    task(DEMO, 1, [0], time(11), time(12), { note: 'Notes de frais' }),
    task(DEMO, 5, [9, 11], time(14), time(12), { note: 'Séminaire à Annecy' }),
    task(DEMO, 12, [3, 4], time(22), time(1, 30), { note: 'Train de nuit' }),
    task(DEMO, 7, [4], time(8, 30), time(10), { '@can-modify': false, '@can-delete': false }),
    task(DEMO, 14, [1], time(17), time(18), { 'end-date': undefined }),
    // Numbered like the first visit of its week.
    task(DEMO, 6, [2], time(14), time(16), { 'app-uid': 9001 }),
    task(DEMO, 100042, [-3], time(14), time(18)),
    task(DEMO, 1, [7], time(16), time(17)),
    task(RAYONS, 7, [2], time(11), time(12, 30)),
    ...[0, 1, 2, 3, 4].flatMap((day) => [
      task(BUSY_COLLEAGUE, 11, [day], time(6), time(7)),
      task(BUSY_COLLEAGUE, 12, [day], time(20), time(21)),
    ]),
    task(DEMO, 1, [5], time(17), time(17, 30), { note: 'Rapport de la semaine' }),
    task(DEMO, 1, [6], time(17), time(17, 30), { note: 'Préparer la tournée' }),
  ];
  // `fields` comes after the number, so a task with its own `app-uid` keeps it: the sixth is 9001,
  // and 506 stays unused. A task inserted higher up renumbers those below it.
  return tasks.map((fields, index) => ({ 'dtb-id': 1, 'app-uid': 501 + index, ...fields }));
}
