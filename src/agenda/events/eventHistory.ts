import { changeInHistory, removeFromHistory } from '../../core/lists/historyLists';
import { asList, type ListResult, withRecordFirst, withRecordReplaced } from '../../core/lists/recordLists';
import type { HistoryEntry } from '../../core/store/historySlice';
import { removeReportFromBreadcrumbs, showReportInBreadcrumbs } from '../../customers/notes/noteHistory';
import {
  type AgendaEvent,
  earliestFirst,
  eventDate,
  eventStartTime,
  isSameEvent,
  isTask,
  newestFirst,
} from './agendaEvent';

type Events = ListResult<AgendaEvent>;

/** The events that an agenda on display holds, and whose they are. */
interface Agenda extends Events {
  usrUid: unknown;
}

export const agendaOfUser = (usrUid: unknown, events: AgendaEvent[]): Agenda => ({ ...asList(events), usrUid });

const isAgenda = (list: Events): list is Agenda => 'usrUid' in list;

/** A visit's own screen also knows its customer, but its `visitList` is that one visit. */
const isSheetOf = (cmrUid: number, { path }: HistoryEntry) =>
  path === `/customer/${cmrUid}` || path === `/customer-delivered/${cmrUid}`;

/** It takes every visit and task of its user, also one that comes from another week, and shows those of its days. */
export function withEvent(agenda: Agenda, event: AgendaEvent): Agenda {
  const { resource, usrUid } = agenda;
  const others = resource.filter((other) => !isSameEvent(other, event));
  const belongs = others.length < resource.length || String(event['usr-uid'] ?? usrUid) === String(usrUid);
  return belongs ? agendaOfUser(usrUid, [...others, event]) : agenda;
}

/** A new visit joins the sheets of its customer; like a new task it joins the agenda on display. */
export function addEventToBreadcrumbs(event: AgendaEvent): void {
  changeInHistory<AgendaEvent>('visitList', (list, entry) => {
    if (isAgenda(list)) return withEvent(list, event);
    if (isTask(event) || !isSheetOf(event['cmr-uid'], entry)) return list;
    const longer = withRecordFirst(list, event);
    return { ...longer, resource: longer.resource.toSorted(newestFirst) };
  });
}

const newestDayThenByStart = (one: AgendaEvent, other: AgendaEvent) =>
  eventDate(other).localeCompare(eventDate(one)) || earliestFirst(one, other);

const hasMoved = (old: AgendaEvent, event: AgendaEvent) =>
  eventDate(old) !== eventDate(event) || eventStartTime(old) !== eventStartTime(event);

/** A visit or task keeps its place in a list, unless its day or its start changed. */
const orderAfterChange = (old: AgendaEvent, event: AgendaEvent) =>
  hasMoved(old, event) ? newestDayThenByStart : undefined;

/** How a changed visit or task reaches every screen, whatever changed it. A visit's report goes with it. */
export function replaceVisitInBreadcrumbs(event: AgendaEvent): void {
  changeInHistory<AgendaEvent>('visitList', (list) =>
    isAgenda(list) ? withEvent(list, event) : withRecordReplaced(list, event, orderAfterChange),
  );
  if (!isTask(event)) showReportInBreadcrumbs(event);
}

/** Also for a task. */
export function removeVisitFromBreadcrumbs(event: AgendaEvent): void {
  removeFromHistory('visitList', event);
  if (!isTask(event)) removeReportFromBreadcrumbs(event);
}
