import type { CustomerRecord } from '../../core/records/customer';
import type { UserDataRecord } from '../../core/records/user';
import type { VisitRecord } from '../../core/records/visit';
import { findByRel } from '../../core/server/envelope';
import { formatIsoDay } from '../../core/values/dates';
import { fullName, ownerName } from '../../core/values/people';
import { VisitStatus } from '../../customers/activities/visits/visitStatus';
import { readMoment, recordTime, type TimeRange } from '../time/dayTimes';

export interface TaskTypeRecord {
  '@rel': 'app-type';
  'apptp-uid'?: number | string;
  'apptp-name'?: string;
}

type TaskRelation = TaskTypeRecord | UserDataRecord;

/** An entry of a user's agenda without a customer, such as travel, training or leave. It may last for days. */
export interface TaskRecord {
  '@rel': 'task';
  '@href'?: string;
  /** "<dtb-id>,<app-uid>" */
  'id-resource': string;
  'dtb-id'?: number;
  'app-uid'?: number;
  'usr-uid'?: number;
  /** The task's type, from the enumeration `ApptpName`; a string when it comes from a form. */
  'apptp-uid'?: number | string;
  /** The first day. */
  date: string;
  /** Without it the task ends on its first day. */
  'end-date'?: string;
  'start-time': string;
  'end-time': string;
  note?: string | null;
  /** -1 on the placeholder of a task that is being created. */
  status?: number;
  /** The task's type, and the user who created the task. */
  resource?: TaskRelation | TaskRelation[];
  /** Missing means allowed: only false takes the right away. */
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;
}

/** The values of a task that the user chooses or types. */
export interface TaskValues extends TimeRange {
  type: string;
  /** Missing on a new task until something is typed. */
  note?: string;
}

export type AgendaEvent = VisitRecord | TaskRecord;

export const isTask = (event: AgendaEvent): event is TaskRecord => event['@rel'] === 'task';

/** A key that tells visits from tasks: both may have the same `id-resource`. */
export const eventKey = (event: Pick<AgendaEvent, '@rel' | 'id-resource'>) =>
  `${event['@rel']}/${event['id-resource']}`;

/** The name under which all drafts of a visit or task are kept, also by features that do not know the agenda. */
export const draftsOf = (event: AgendaEvent) => `${isTask(event) ? 'task' : 'visit'} ${event['id-resource']}`;

/** The name of the draft that keeps a task's unsaved changes, in its form or its pop-up. */
export const taskDraft = (task: TaskRecord) => `${draftsOf(task)}/form`;

export const isSameEvent = (one: AgendaEvent, other: AgendaEvent) => eventKey(one) === eventKey(other);

/** The first day, "2026-03-14". */
export const eventDate = (event: AgendaEvent) => (isTask(event) ? event.date : event['cll-date']);
export const eventLastDate = (event: AgendaEvent) => (isTask(event) && event['end-date']) || eventDate(event);

export const eventStartTime = (event: AgendaEvent) => (isTask(event) ? event['start-time'] : event['cll-start-time']);
export const eventEndTime = (event: AgendaEvent) => (isTask(event) ? event['end-time'] : event['cll-end-time']);

/** The event's start and end. Without an end time it ends when it starts. */
export const eventTimeRange = (event: AgendaEvent): TimeRange => ({
  start: readMoment(eventDate(event), eventStartTime(event) ?? ''),
  end: readMoment(eventLastDate(event), eventEndTime(event) || eventStartTime(event) || ''),
});

/** The record with these times in its own day and time fields. */
export function withEventTimes<Event extends AgendaEvent>(event: Event, { start, end }: TimeRange): Event {
  const [date, startTime, endTime] = [formatIsoDay(start), recordTime(start), recordTime(end)];
  return isTask(event)
    ? { ...event, date, 'start-time': startTime, 'end-date': formatIsoDay(end), 'end-time': endTime }
    : { ...event, 'cll-date': date, 'cll-start-time': startTime, 'cll-end-time': endTime };
}

/** Only the fields that say when a visit takes place. */
export const visitTimeFields = (visit: VisitRecord) => ({
  'cll-date': visit['cll-date'],
  'cll-start-time': visit['cll-start-time'],
  'cll-end-time': visit['cll-end-time'],
});

export const eventTimeFields = (event: AgendaEvent): Partial<AgendaEvent> =>
  isTask(event)
    ? {
        date: event.date,
        'start-time': event['start-time'],
        'end-date': event['end-date'],
        'end-time': event['end-time'],
      }
    : visitTimeFields(event);

/** Makes a visit that only a calendar shows: a form's placeholder, or one that is being planned. It is never sent. */
export function unsavedVisit(
  id: string,
  customer: CustomerRecord,
  slfUid: number | undefined,
  times: TimeRange,
): VisitRecord {
  const visit = {
    '@rel': 'customer-interaction',
    'id-resource': id,
    'cll-uid': -1,
    'cll-status': VisitStatus.New,
    'cll-type': -1,
    'cmr-uid': customer['cmr-uid'],
    'slf-uid': slfUid,
    '@can-modify': true,
    resource: customer,
  };
  // Only the server sets the members that are missing here.
  return withEventTimes(visit as VisitRecord, times);
}

export const isUnsaved = (event: AgendaEvent) => !isTask(event) && event['cll-uid'] === -1;

const startText = (event: AgendaEvent) => `${eventDate(event)} ${eventStartTime(event)}`;

export const earliestFirst = (one: AgendaEvent, other: AgendaEvent) => startText(one).localeCompare(startText(other));
export const newestFirst = (one: AgendaEvent, other: AgendaEvent) => earliestFirst(other, one);

/** The user whose visit it is, or who created the task. */
export function eventAuthor(event: AgendaEvent): { usrUid?: number | string; name: string } {
  if (!isTask(event)) return { usrUid: event['usr-uid'], name: ownerName(event) };
  const creator = findByRel<UserDataRecord>(event, 'user-data');
  return { usrUid: creator?.['usr-uid'] ?? event['usr-uid'], name: fullName(creator) };
}

export const taskType = (task: TaskRecord) => findByRel<TaskTypeRecord>(task, 'app-type');

/** Changes a task's type, also in its related record. Without a `label` (a type no longer offered), the name stays. */
export function withTaskType(task: TaskRecord, value: string, label?: string): TaskRecord {
  const creator = findByRel<UserDataRecord>(task, 'user-data');
  const old = taskType(task);
  const name = label || old?.['apptp-name'] || '';
  const type: TaskTypeRecord = { ...old, '@rel': 'app-type', 'apptp-uid': value, 'apptp-name': name };
  return { ...task, 'apptp-uid': value, resource: creator ? [creator, type] : [type] };
}

export const taskValues = (task: TaskRecord): TaskValues => ({
  ...eventTimeRange(task),
  type: String(task['apptp-uid'] ?? ''),
  note: task.note ?? '',
});

/** Applies what the user chose and typed to the task. `labelOf` gives the name of a type. */
export function changedTask(
  task: TaskRecord,
  { type, note, ...times }: Partial<TaskValues>,
  labelOf: (type: string) => string | undefined,
): TaskRecord {
  const typed = type === undefined ? task : withTaskType(task, type, labelOf(type));
  const moved = times.start || times.end ? withEventTimes(typed, { ...eventTimeRange(task), ...times }) : typed;
  return note === undefined ? moved : { ...moved, note };
}

export const canDeleteTask = (task: TaskRecord) => task['@can-modify'] !== false && task['@can-delete'] !== false;

declare module '../../core/lists/listNews' {
  interface ListRecords {
    visitList: AgendaEvent;
  }
}
