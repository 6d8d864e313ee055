import { notify } from '../../core/page/notify';
import type { VisitRecord } from '../../core/records/visit';
import { draftNamed } from '../../core/store/drafts';
import { eventKey } from '../events/agendaEvent';
import { changeEvent } from '../events/eventChanges';

/** Below the visit's key, so that the draft goes when the visit is deleted. */
export const reportDraftName = (visit: VisitRecord) => `${eventKey(visit)}/report`;

const typedReport = (visit: VisitRecord) => draftNamed<string>(reportDraftName(visit));

/** An empty text deletes the report. Gives whether the server took it; a failure is told. */
export async function saveReport(visit: VisitRecord, text: string): Promise<boolean> {
  try {
    await changeEvent(visit, { 'cll-note': text });
    return true;
  } catch (failure) {
    notify('error', failure);
    return false;
  }
}

/** Makes another visit's report this one's. A text being typed would hide it, so there it goes on after that text. */
export async function copyReport(visit: VisitRecord, text: string): Promise<boolean> {
  const draft = typedReport(visit);
  const isSaved = await saveReport(visit, text);
  const typed = draft.read();
  if (isSaved && typed !== undefined) draft.write([typed, text].filter(Boolean).join('\n'));
  return isSaved;
}

/** Sends what was typed and not yet saved, if anything. Rejects, and keeps it, when the server does not take it. */
export async function saveTypedReport(visit: VisitRecord): Promise<void> {
  const draft = typedReport(visit);
  const typed = draft.read();
  if (typed === undefined) return;
  await changeEvent(visit, { 'cll-note': typed });
  draft.forget();
}
