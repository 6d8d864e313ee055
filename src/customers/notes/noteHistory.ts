import { addFirstToHistory, changeInHistory, isEntryOfCustomer } from '../../core/lists/historyLists';
import type { VisitRecord } from '../../core/records/visit';
import type { NoteRecord } from './noteRequests';
import { newestNoteFirst, withNoteReplaced, withoutNote, withoutReportOf, withReportOf } from './visitNotes';

export const addNoteToBreadcrumbs = (note: NoteRecord, cmrUid: number | string) =>
  addFirstToHistory('noteList', note, cmrUid, newestNoteFirst);

export const updateNoteInBreadcrumbs = (note: NoteRecord) =>
  changeInHistory<NoteRecord>('noteList', (list) => withNoteReplaced(list, note));

export const removeNoteFromBreadcrumbs = (note: NoteRecord) =>
  changeInHistory<NoteRecord>('noteList', (list) => withoutNote(list, note));

/** Adds, replaces, moves or removes the visit's report among the notes of its customer. */
export const showReportInBreadcrumbs = (visit: VisitRecord) =>
  changeInHistory<NoteRecord>('noteList', (list, entry) =>
    isEntryOfCustomer(entry, visit['cmr-uid']) ? withReportOf(list, visit) : list,
  );

export const removeReportFromBreadcrumbs = (visit: VisitRecord) =>
  changeInHistory<NoteRecord>('noteList', (list) => withoutReportOf(list, visit));
