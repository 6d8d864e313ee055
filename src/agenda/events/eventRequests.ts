import type { VisitRecord } from '../../core/records/visit';
import { apiClient } from '../../core/server/apiClient';
import { resourceList, singleRecord } from '../../core/server/envelope';
import { inTurn } from '../../core/server/inTurn';
import { withRefusalReason } from '../../core/server/refusalReason';
import { pathPart } from '../../core/server/urls';
import { type AgendaEvent, eventKey, type TaskRecord } from './agendaEvent';

type Id = number | string;

/** Without users: the one who is signed in. */
const ofUsers = (usrUids: readonly Id[] = []) =>
  (usrUids.length > 0 ? usrUids : ['Me']).map((usrUid) => `&usr-uid=${encodeURIComponent(usrUid)}`).join('');

/** Both days belong to the period. Without a shelf: those of all shelves. */
export async function fetchVisits(from: string, to: string, slfUid?: Id, usrUids?: Id[]): Promise<VisitRecord[]> {
  const days = `&cll-start-date%3E=${from}&cll-end-date%3C=${to}`;
  const shelf = slfUid === undefined ? '' : `&slf-uid=${slfUid}`;
  const order = '&sort=cll-date,cll-start-time,dtb-id,cll-uid';
  return resourceList(
    await apiClient.apiGet(`customer-interaction?format=json${days}${shelf}${order}${ofUsers(usrUids)}`),
  );
}

/** Those that overlap the period. */
export async function fetchTasks(from: string, to: string, usrUids?: Id[]): Promise<TaskRecord[]> {
  const query = `&date%3C=${to}&end-date%3E=${from}&sort=date,start-time,dtb-id,app-uid${ofUsers(usrUids)}`;
  return resourceList(await apiClient.apiGet(`task?format=json${query}`));
}

export const fetchTask = async (id: string): Promise<TaskRecord | undefined> =>
  singleRecord(await apiClient.apiGet(`task/${pathPart(id)}?format=json`));

const create = async <Event>(kind: string, resource: object): Promise<Event> =>
  singleRecord(await withRefusalReason(apiClient.apiPost(`${kind}/?format=json`, { resource })));

interface NewVisit extends Pick<VisitRecord, 'cll-date' | 'cll-start-time' | 'cll-end-time'> {
  'cll-type': string;
  'cmr-uid': string;
  'cll-important'?: number;
  'cll-with-rdv'?: number;
}

export async function createVisit(fields: NewVisit, slfUid: Id, usrUid: Id): Promise<VisitRecord> {
  const own = { '@rel': 'customer-interaction', 'cll-status': '0', 'slf-uid': String(slfUid), 'usr-uid': usrUid };
  return create('customer-interaction', { ...own, ...fields });
}

type NewTask = Pick<TaskRecord, 'apptp-uid' | 'date' | 'start-time' | 'end-date' | 'end-time' | 'note'>;

export async function createTask(fields: NewTask, usrUid: Id): Promise<TaskRecord> {
  return create('task', { '@rel': 'task', 'usr-uid': usrUid, ...fields });
}

type EventId = Pick<AgendaEvent, '@rel' | 'id-resource'>;

const pathOf = (event: EventId) => `${event['@rel']}/${pathPart(event['id-resource'])}`;

// The writes of one event wait for each other here: do not wrap them in `inTurn` under the same key again.

/** Takes the whole visit or task, and gives it as the server now holds it. */
export const updateEvent = <Event extends AgendaEvent>(event: Event): Promise<Event> =>
  inTurn(eventKey(event), async () => {
    const request = apiClient.apiPostRepeatable(`${pathOf(event)}?format=json`, { resource: event });
    return { ...event, ...singleRecord<Event | undefined>(await withRefusalReason(request)) };
  });

/** What is gone already counts as deleted. */
export const deleteEvent = (event: EventId) =>
  inTurn(eventKey(event), () => apiClient.apiDelete(`${pathOf(event)}/delete`));
