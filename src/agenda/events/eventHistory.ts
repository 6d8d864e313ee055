import { addFirstToHistory, removeFromHistory, replaceInHistory } from '../../core/lists/historyLists';
import type { VisitRecord } from '../../core/records/visit';
import type { HistoryEntry } from '../../core/store/historySlice';
import { removeReportFromBreadcrumbs, showReportInBreadcrumbs } from '../../customers/notes/noteHistory';
import { type AgendaEvent, earliestFirst, eventDate, eventStartTime, isTask, newestFirst } from './agendaEvent';

/** A visit's own screen also knows its customer, but its `visitList` is that one visit. */
const isSheetOf = (cmrUid: number, { path }: HistoryEntry) =>
  path === `/customer/${cmrUid}` || path === `/customer-delivered/${cmrUid}`;

/** A new visit joins the sheets of its customer. The agenda reads its week again by itself. */
export function addVisitToBreadcrumbs(visit: VisitRecord): void {
  addFirstToHistory('visitList', visit, { sort: newestFirst, where: (entry) => isSheetOf(visit['cmr-uid'], entry) });
}

const newestDayThenByStart = (one: AgendaEvent, other: AgendaEvent) =>
  eventDate(other).localeCompare(eventDate(one)) || earliestFirst(one, other);

const hasMoved = (old: AgendaEvent, event: AgendaEvent) =>
  eventDate(old) !== eventDate(event) || eventStartTime(old) !== eventStartTime(event);

/** A visit or task keeps its place in a list, unless its day or its start changed. */
export const orderAfterChange = (old: AgendaEvent, event: AgendaEvent) =>
  hasMoved(old, event) ? newestDayThenByStart : undefined;

/** How a changed visit or task reaches earlier screens, whatever changed it. A visit's report goes with it. */
export function replaceVisitInBreadcrumbs(event: AgendaEvent): void {
  replaceInHistory('visitList', event, orderAfterChange);
  if (!isTask(event)) showReportInBreadcrumbs(event);
}

/** Also for a task. */
export function removeVisitFromBreadcrumbs(event: AgendaEvent): void {
  removeFromHistory('visitList', event);
  if (!isTask(event)) removeReportFromBreadcrumbs(event);
}
