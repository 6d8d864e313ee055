import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import type { NoteRecord } from '../../core/customers/customerNotes';
import { isDayInPeriod } from '../../shell/activityFilter';
import { activityKind } from '../activities/activityKind';
import { isVisitNote } from './noteKinds';
import { fetchVisitsAndNotes } from './visitNotes';

/** The notes on a customer, among the reports of his visits. */
export const notesActivity = activityKind<NoteRecord>({
  name: 'notes',
  kind: ResourceKind.Note,
  texts: { title: 'notes', caption: 'note-caption', page: 'note-list' },
  listName: 'noteList',
  read: ({ cmrUid, slfUid = '' }) => fetchVisitsAndNotes(cmrUid, slfUid),
  readWhen: 'first-display',
  needsShelf: true,
  isInPeriod: (note, period) => isDayInPeriod(period, note.date),
  groups: {
    all: 'all-notes',
    choices: [
      { text: 'customer-notes', holds: (note) => !isVisitNote(note) },
      { text: 'visit-notes', holds: isVisitNote },
    ],
    isKept: true,
  },
  Cards: lazyComponent(async () => (await import('./NoteCards')).NoteCards),
  creation: {
    text: 'add-note',
    // The server has no right of its own for notes, and keeps them with a shelf.
    isAllowed: ({ rights, slfUid }) => rights.media && slfUid !== undefined,
    Dialog: lazyComponent(async () => (await import('./NoteCards')).NoteCreation),
  },
});
