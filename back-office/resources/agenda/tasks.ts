/*
 * Describes the `task` records and how a sent change becomes one. `keep` first lets `keptFields`
 * refuse locked tasks and merge the members that have a reader, then checks the order of the
 * merged result, so a new end is measured against the stored start.
 */
import { configEnums } from '../../../src/core/config/configEnums';
import type { Fields } from '../../records';
import { sampleTasks } from '../../sample/agenda/tasks';
import { asNumber, asText } from '../readers';
import type { Resource } from '../resource';
import { userData } from '../users';
import { asDay, asTime, checkOrder, guardedDeletion, keptFields } from './eventFields';

const MEMBERS = {
  'usr-uid': asNumber,
  'apptp-uid': asNumber,
  date: asDay,
  'start-time': asTime,
  'end-date': asDay,
  'end-time': asTime,
  note: asText,
};

/**
 * Queries and the order check both take a task without `end-date` as ending on its first day; the
 * record itself stays without one.
 */
const lastDay = (task: Fields) => task['end-date'] ?? task.date;

/** Entries of an agenda without a customer. */
export const tasks: Resource = {
  name: 'task',
  key: ['dtb-id', 'app-uid'],
  sample: sampleTasks,
  lookups: { 'end-date': lastDay },
  relations: {
    'app-type': {
      always: true,
      read: ({ 'apptp-uid': type }) => ({ 'apptp-uid': type, 'apptp-name': configEnums.TaskType?.[Number(type)] }),
    },
    'user-data': { always: true, read: (task, records) => userData(records, task['usr-uid']) },
  },
  keep: (sent, _request, before) => {
    const task = keptFields(MEMBERS, sent, before);
    checkOrder([task.date, task['start-time']], [lastDay(task), task['end-time']]);
    return task;
  },
  routes: [guardedDeletion('task')],
};
