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

/** Visits and tasks that show as they are to be, until their changes have ended. */
const moved = perSession(() => new Map<string, AgendaEvent>());

export const eventsBeingMoved = () => [...moved().values()];

const readAgain = (event: AgendaEvent) => (isTask(event) ? fetchTask : fetchVisit)(event['id-resource']);

/** The server moves the status of a visit on by itself: one that was validated gets transmitted. */
function holds(held: AgendaEvent, change: object): boolean {
  const { 'cll-status': status, ...others } = change as Partial<VisitRecord>;
  const isThere = status === undefined || Number((held as VisitRecord)['cll-status']) >= status;
  return isThere && hasMembers(held, others);
}

/**
 * A change whose answer was lost may have been taken, and a validation is then refused the second time. So the event is
 * read: a change that the server holds counts as taken. Else, without an answer, the lists are read again.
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
 * Saves some members of a visit or task. It is posted whole, so each change is laid over what the one before left:
 * neither a start nor a drag in the agenda may write the former report back. Every screen then shows what the server
 * holds, and no longer an event that is gone there. Rejects when not taken.
 *
 * @param change the members, or what tells them from those that the change before left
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

/** What differs, and day and times only together: the change before this one may be refused. */
export const changeOf = <Event extends AgendaEvent>(before: Event, after: Event) =>
  ({
    ...changedMembers(before, after),
    ...(!isSameEventTime(eventTimeRange(before), eventTimeRange(after)) && eventTimeFields(after)),
  }) as Partial<Event>;

/** Shows a moved visit or a changed task at once and saves it. A failure is told. Gives whether this change was taken. */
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

/** Deletes a visit or task on the server, then on earlier screens, and says so. Its failure's message can be shown. */
export async function deleteAgendaEvent(event: AgendaEvent): Promise<void> {
  const kind = isTask(event) ? 'task' : 'visit';
  const deletion = inTurn(eventKey(event), () => deleteEvent(event));
  await withFailureText(deletion, { failed: translator.t(`${kind}-delete-error`) });
  forgetDrafts(draftsOf(event));
  removeVisitFromBreadcrumbs(event);
  notify('success', translator.t(`${kind}-delete-success`));
}
