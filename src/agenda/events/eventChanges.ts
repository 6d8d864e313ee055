import { useEffect, useEffectEvent } from 'react';
import { fetchVisit } from '../../core/customers/customerActivities';
import { doubtLists } from '../../core/lists/doubtedLists';
import { notify } from '../../core/page/notify';
import type { VisitRecord } from '../../core/records/visit';
import { hasMembers } from '../../core/server/createOnce';
import { logError } from '../../core/server/envelope';
import { isRefusal, isUnanswered, withFailureText } from '../../core/server/failureKinds';
import { inTurn } from '../../core/server/inTurn';
import { forgetDrafts } from '../../core/store/drafts';
import { Listeners } from '../../core/store/Listeners';
import { translator } from '../../core/translator';
import { type AgendaEvent, eventKey, isTask, visitTimeFields } from './agendaEvent';
import { removeVisitFromBreadcrumbs, replaceVisitInBreadcrumbs } from './eventHistory';
import { deleteEvent, fetchTask, updateEvent } from './eventRequests';

/** Events whose changes are under way: what the server last held, and how many changes have not ended. */
const changing = new Map<string, { held: AgendaEvent; count: number }>();
const followers = new Listeners<VisitRecord>();

export const isBeingSaved = (key: string) => changing.has(key);

function changesOf(event: AgendaEvent) {
  const changes = changing.get(eventKey(event)) ?? { held: event, count: 0 };
  changing.set(eventKey(event), changes);
  return changes;
}

const readAgain = (event: AgendaEvent) => (isTask(event) ? fetchTask : fetchVisit)(event['id-resource']);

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
    if (held && hasMembers(held, change)) return held;
    if (isUnanswered(failure)) doubtLists('visitList');
    throw failure;
  }
}

/**
 * Saves some members of a visit or task, and shows what the server then holds on every screen. An event is posted whole,
 * so each change waits for the one before and is laid over its answer: neither a start nor a drag in the agenda may
 * write the former report back. Rejects when not taken.
 */
export async function changeEvent<Event extends AgendaEvent>(event: Event, change: Partial<Event>): Promise<void> {
  const key = eventKey(event);
  const changes = changesOf(event);
  changes.count += 1;
  try {
    await inTurn(key, async () => {
      changes.held = await save(changes.held, change);
    });
  } finally {
    changes.count -= 1;
    if (changes.count === 0) changing.delete(key);
    const { held } = changes;
    replaceVisitInBreadcrumbs(held);
    if (!isTask(held)) followers.tell(held);
  }
}

/** Hands a screen each visit as the server holds it after a change, also one that was sent before the screen came up. */
export function useVisitChanges(show: (visit: VisitRecord) => void): void {
  const showLatest = useEffectEvent(show);
  useEffect(() => followers.subscribe((visit) => showLatest(visit)), []);
}

/**
 * Shows a moved visit or a changed task at once and saves it. When the last of its saves has ended, what the server
 * holds is shown; a failure is told. Gives whether this change was taken.
 */
export async function saveEventChange(
  before: AgendaEvent,
  after: AgendaEvent,
  show: (event: AgendaEvent) => void,
): Promise<boolean> {
  const changes = changesOf(before);
  show(after);
  try {
    await changeEvent(before, isTask(after) ? after : visitTimeFields(after));
    return true;
  } catch (failure) {
    logError(failure);
    notify('error', failure);
    return false;
  } finally {
    if (changes.count === 0) show(changes.held);
  }
}

/** Deletes a visit or task on the server, then on earlier screens, and says so. Its failure's message can be shown. */
export async function deleteAgendaEvent(event: AgendaEvent): Promise<void> {
  const kind = isTask(event) ? 'task' : 'visit';
  const deletion = inTurn(eventKey(event), () => deleteEvent(event));
  await withFailureText(deletion, { failed: translator.t(`${kind}-delete-error`) });
  forgetDrafts(eventKey(event));
  // Features that do not know the agenda name their drafts so.
  forgetDrafts(`${kind} ${event['id-resource']}`);
  removeVisitFromBreadcrumbs(event);
  notify('success', translator.t(`${kind}-delete-success`));
}
