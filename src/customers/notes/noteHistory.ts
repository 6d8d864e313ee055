import { isEntryOfCustomer } from '../../core/customers/customerHistory';
import type { NoteRecord } from '../../core/customers/customerNotes';
import { addFirstToHistory, removeFromHistory, replaceInHistory } from '../../core/lists/historyLists';
import { newestNoteFirst } from './visitNotes';

/** Shows a new note on earlier screens, but not on those of other customers. */
export const addNoteToBreadcrumbs = (note: NoteRecord, cmrUid: number | string) =>
  addFirstToHistory('noteList', note, {
    sort: newestNoteFirst,
    where: (entry) => isEntryOfCustomer(entry, cmrUid),
  });

export const updateNoteInBreadcrumbs = (note: NoteRecord) => replaceInHistory('noteList', note);

export const removeNoteFromBreadcrumbs = (note: NoteRecord) => removeFromHistory('noteList', note);
