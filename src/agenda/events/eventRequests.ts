import { addingTo } from '../../core/lists/historyLists';
import type { VisitRecord } from '../../core/records/visit';
import { apiClient } from '../../core/server/apiClient';
import { createOnce, hasMembers } from '../../core/server/createOnce';
import { resourceList, singleRecord } from '../../core/server/envelope';
import { createdRecord, requiredRecord } from '../../core/server/requiredRecord';
import { buildQueryString, type Id, pathPart } from '../../core/server/urls';
import { selectedShelfUid } from '../../core/store/selectedShelf';
import { type DateInput, formatIsoDay, toDate } from '../../core/values/dates';
import type { AgendaEvent, TaskRecord } from './agendaEvent';

/** The part of a query that names the users; without any, the signed-in one. */
const ofUsers = (usrUids: readonly Id[] = []) =>
  (usrUids.length > 0 ? usrUids : ['Me']).map((usrUid) => `&usr-uid=${encodeURIComponent(usrUid)}`).join('');

/** Fetches the visits of a period; both days belong to it. Without a shelf, those of all shelves. */
export async function fetchVisits(from: string, to: string, slfUid?: Id, usrUids?: Id[]): Promise<VisitRecord[]> {
  const days = `&cll-start-date%3E=${from}&cll-end-date%3C=${to}`;
  const shelf = slfUid === undefined ? '' : `&slf-uid=${slfUid}`;
  const order = '&sort=cll-date,cll-start-time,dtb-id,cll-uid';
  return resourceList(
    await apiClient.apiGet(`customer-interaction?format=json${days}${shelf}${order}${ofUsers(usrUids)}`),
  );
}

/** Fetches the tasks that overlap the period. */
export async function fetchTasks(from: string, to: string, usrUids?: Id[]): Promise<TaskRecord[]> {
  const query = `&date%3C=${to}&end-date%3E=${from}&sort=date,start-time,dtb-id,app-uid${ofUsers(usrUids)}`;
  return resourceList(await apiClient.apiGet(`task?format=json${query}`));
}

export const fetchTask = async (id: string): Promise<TaskRecord> =>
  requiredRecord(await apiClient.apiGet(`task/${pathPart(id)}?format=json`));

/** Writes a time as the server stores it: "9:5" becomes "09:05:00". */
function asStored(name: string, value: unknown) {
  if (!name.endsWith('-time')) return value;
  const [hours = '', minutes = '', seconds = ''] = String(value).split(':');
  return [hours, minutes, seconds].map((part) => part.padStart(2, '0')).join(':');
}

/** Creates a visit or task only once: after a lost answer it is looked for among the events that `fetchDay` gives. */
function create<Event extends object>(kind: string, resource: object, fetchDay: () => Promise<Event[]>) {
  const stored = Object.fromEntries(Object.entries(resource).map(([name, value]) => [name, asStored(name, value)]));
  const creation = createOnce<Event>({
    sent: resource,
    create: async () => createdRecord(await apiClient.apiPost(`${kind}/?format=json`, { resource })),
    find: async () => (await fetchDay()).find((event) => hasMembers(event, stored)),
  });
  return addingTo('visitList', creation);
}

interface NewVisit extends Pick<VisitRecord, 'cll-date' | 'cll-start-time' | 'cll-end-time'> {
  'cll-type': string;
  'cmr-uid': string;
  'cll-important'?: number;
  'cll-with-rdv'?: number;
}

export async function createVisit(fields: NewVisit, slfUid: Id, usrUid: Id): Promise<VisitRecord> {
  const own = { '@rel': 'customer-interaction', 'cll-status': '0', 'slf-uid': String(slfUid), 'usr-uid': usrUid };
  const day = fields['cll-date'];
  return create('customer-interaction', { ...own, ...fields }, () => fetchVisits(day, day));
}

type NewTask = Pick<TaskRecord, 'apptp-uid' | 'date' | 'start-time' | 'end-date' | 'end-time' | 'note'>;

export async function createTask(fields: NewTask, usrUid: Id): Promise<TaskRecord> {
  return create('task', { '@rel': 'task', 'usr-uid': usrUid, ...fields }, () => fetchTasks(fields.date, fields.date));
}

const pathOf = (event: AgendaEvent) => `${event['@rel']}/${pathPart(event['id-resource'])}`;

/** Saves the whole visit or task, and gives it as the server now holds it. Screens call `changeEvent` instead. */
export async function updateEvent(event: AgendaEvent): Promise<AgendaEvent> {
  const request = apiClient.apiPostRepeatable(`${pathOf(event)}?format=json`, { resource: event });
  return { ...event, ...singleRecord<object>(await request) };
}

/** Deletes a visit or task; one that is already gone counts as deleted. */
export const deleteEvent = (event: AgendaEvent) => apiClient.apiDelete(`${pathOf(event)}/delete`);

/** The customer's last realised visit before that day, whoever made it. */
export async function fetchLastRealisedVisit(cmrUid: Id, date: DateInput): Promise<VisitRecord | null> {
  const query = buildQueryString({
    count: 1,
    status: 3,
    'cmr-uid': encodeURIComponent(cmrUid),
    'slf-uid': selectedShelfUid(),
    'cll-end-date': dayBefore(date),
  });
  return resourceList<VisitRecord>(await apiClient.apiGet(`customer-interaction${query}`))[0] ?? null;
}

function dayBefore(date: DateInput): string {
  const day = toDate(date);
  return formatIsoDay(new Date(day.getFullYear(), day.getMonth(), day.getDate() - 1));
}
