import { notify } from '../../core/page/notify';
import { logError } from '../../core/server/envelope';
import { withFailureText } from '../../core/server/failureKinds';
import { forgetDrafts } from '../../core/store/drafts';
import { translator } from '../../core/translator';
import { type AgendaEvent, eventKey, isTask } from './agendaEvent';
import { removeVisitFromBreadcrumbs, replaceVisitInBreadcrumbs } from './eventHistory';
import { deleteEvent, updateEvent } from './eventRequests';

/** Events whose saves are under way: what the server last confirmed, and the change that was made last. */
const saving = new Map<string, { confirmed: AgendaEvent; latest: AgendaEvent }>();

export const isBeingSaved = (key: string) => saving.has(key);

/**
 * Shows a changed visit or task at once and saves it. When the last of its saves has ended, what the server holds is
 * shown, also on earlier screens; a failure is told. Gives whether this change was taken.
 */
export async function saveEventChange(
  before: AgendaEvent,
  after: AgendaEvent,
  show: (event: AgendaEvent) => void,
): Promise<boolean> {
  const key = eventKey(after);
  const saves = saving.get(key) ?? { confirmed: before, latest: after };
  saves.latest = after;
  saving.set(key, saves);
  show(after);
  try {
    saves.confirmed = await updateEvent(after);
    return true;
  } catch (failure) {
    logError(failure);
    notify('error', failure);
    return false;
  } finally {
    if (saves.latest === after) {
      saving.delete(key);
      show(saves.confirmed);
      replaceVisitInBreadcrumbs(saves.confirmed);
    }
  }
}

/** Deletes a visit or task on the server, then on earlier screens, and says so. Its failure's message can be shown. */
export async function deleteAgendaEvent(event: AgendaEvent): Promise<void> {
  const kind = isTask(event) ? 'task' : 'visit';
  await withFailureText(deleteEvent(event), { failed: translator.t(`${kind}-delete-error`) });
  forgetDrafts(eventKey(event));
  // Features that do not know the agenda name their drafts so.
  forgetDrafts(`${kind} ${event['id-resource']}`);
  removeVisitFromBreadcrumbs(event);
  notify('success', translator.t(`${kind}-delete-success`));
}
