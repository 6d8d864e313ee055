import { fetchVisit } from '../../core/customers/customerActivities';
import { doubtLists } from '../../core/lists/historyLists';
import { notify } from '../../core/page/notify';
import type { VisitRecord } from '../../core/records/visit';
import { changeInTurn } from '../../core/server/changeInTurn';
import { hasMembers } from '../../core/server/createOnce';
import { logError } from '../../core/server/envelope';
import { isNotFound, isRefusal, isUnanswered, withFailureText } from '../../core/server/failureKinds';
import { inTurn } from '../../core/server/inTurn';
import { perSession } from '../../core/session/untilLogout';
import { forgetDrafts } from '../../core/store/drafts';
import { translator } from '../../core/translator';
import { changedMembers } from '../../core/values/objects';
import { isSameEventTime } from '../time/dayTimes';
import { type AgendaEvent, draftsOf, eventKey, eventTimeFields, eventTimeRange, isTask } from './agendaEvent';
import { removeVisitFromBreadcrumbs, replaceVisitInBreadcrumbs } from './eventHistory';
import { deleteEvent, fetchTask, updateEvent } from './eventRequests';

/** The changed visits and tasks that already show, but are still being saved, by event key. */
const moved = perSession(() => new Map<string, AgendaEvent>());

export const eventsBeingMoved = () => [...moved().values()];

const readAgain = (event: AgendaEvent) => (isTask(event) ? fetchTask : fetchVisit)(event['id-resource']);

/** Whether the server has the change. A higher status counts too, as the server itself transmits validated visits. */
function holds(held: AgendaEvent, change: object): boolean {
  const { 'cll-status': status, ...others } = change as Partial<VisitRecord>;
  const isThere = status === undefined || Number((held as VisitRecord)['cll-status']) >= status;
  return isThere && hasMembers(held, others);
}

/**
 * Saves a change. After a lost answer the server may have taken it, and then refuses the same validation a second time:
 * so the event is read, and a change that the server holds counts as saved. Otherwise, after a lost answer, the lists
 * are read again.
 */
async function save(event: AgendaEvent, change: object): Promise<AgendaEvent> {
  try {
    return await updateEvent({ ...event, ...change });
  } catch (failure) {
    const isInDoubt = isUnanswered(failure) || ('cll-status' in change && isRefusal(failure));
    if (!isInDoubt) throw failure;
    const held = await readAgain(event).catch(logError);
    if (held && holds(held, change)) return held;
    if (isUnanswered(failure)) doubtLists('visitList');
    throw failure;
  }
}

/**
 * Saves some members of a visit or task. The event is posted whole, so each change is applied to the result of the one
 * before: a start or a drag in the agenda must not write an old report back. Then every screen shows what the server
 * holds, and drops an event that is gone there. Rejects when the change is not saved.
 *
 * @param change the members, or a function that gives them for the event as the change before left it
 */
export async function changeEvent<Event extends AgendaEvent>(
  event: Event,
  change: Partial<Event> | ((newest: Event) => Partial<Event>),
): Promise<void> {
  const key = eventKey(event);
  try {
    await changeInTurn<AgendaEvent>(
      key,
      event,
      (newest) => save(newest, typeof change === 'function' ? change(newest as Event) : change),
      (held) => {
        moved().delete(key);
        replaceVisitInBreadcrumbs(held);
      },
    );
  } catch (failure) {
    if (isNotFound(failure)) removeVisitFromBreadcrumbs(event);
    throw failure;
  }
}

/** The members that differ. Day and times are only sent together, because an earlier change of them may be refused. */
export const changeOf = <Event extends AgendaEvent>(before: Event, after: Event) =>
  ({
    ...changedMembers(before, after),
    ...(!isSameEventTime(eventTimeRange(before), eventTimeRange(after)) && eventTimeFields(after)),
  }) as Partial<Event>;

/** Shows a changed visit or task at once and saves it. Tells the user of a failure. Gives whether it was saved. */
export async function saveEventChange(before: AgendaEvent, after: AgendaEvent): Promise<boolean> {
  moved().set(eventKey(before), after);
  const saving = changeEvent(before, changeOf(before, after));
  replaceVisitInBreadcrumbs(after);
  try {
    await saving;
    return true;
  } catch (failure) {
    logError(failure);
    notify('error', failure);
    return false;
  }
}

/** Deletes a visit or task on the server and on earlier screens, and tells the user. Rejects with a message to show. */
export async function deleteAgendaEvent(event: AgendaEvent): Promise<void> {
  const kind = isTask(event) ? 'task' : 'visit';
  const deletion = inTurn(eventKey(event), () => deleteEvent(event));
  await withFailureText(deletion, { failed: translator.t(`${kind}-delete-error`) });
  forgetDrafts(draftsOf(event));
  removeVisitFromBreadcrumbs(event);
  notify('success', translator.t(`${kind}-delete-success`));
}
