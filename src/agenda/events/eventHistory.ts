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

/** The events of an agenda on the screen, and the user whose agenda it is. */
interface Agenda extends Events {
  usrUid: unknown;
}

export const agendaOfUser = (usrUid: unknown, events: AgendaEvent[]): Agenda => ({ ...asList(events), usrUid });

const isAgenda = (list: Events): list is Agenda => 'usrUid' in list;

/** Whether a screen is the customer's sheet. A visit's own screen is not: its `visitList` is only that visit. */
const isSheetOf = (cmrUid: number, { path }: HistoryEntry) =>
  path === `/customer/${cmrUid}` || path === `/customer-delivered/${cmrUid}`;

/** Puts a visit or task into its user's agenda, even one from another week: only those of the agenda's days show. */
export function withEvent(agenda: Agenda, event: AgendaEvent): Agenda {
  const { resource, usrUid } = agenda;
  const others = resource.filter((other) => !isSameEvent(other, event));
  const belongs = others.length < resource.length || String(event['usr-uid'] ?? usrUid) === String(usrUid);
  return belongs ? agendaOfUser(usrUid, [...others, event]) : agenda;
}

/** Adds a new visit or task to the agenda on the screen, and a visit also to the sheets of its customer. */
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

/** Shows a changed visit or task on every screen, with a visit's report. To be called after every change. */
export function replaceVisitInBreadcrumbs(event: AgendaEvent): void {
  changeInHistory<AgendaEvent>('visitList', (list) =>
    isAgenda(list) ? withEvent(list, event) : withRecordReplaced(list, event, orderAfterChange),
  );
  if (!isTask(event)) showReportInBreadcrumbs(event);
}

/** Removes a deleted visit or task from every screen, with a visit's report. */
export function removeVisitFromBreadcrumbs(event: AgendaEvent): void {
  removeFromHistory('visitList', event);
  if (!isTask(event)) removeReportFromBreadcrumbs(event);
}
