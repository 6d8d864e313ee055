import { lazyComponent } from '../../controls/lazyComponent';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { isDayInPeriod } from '../activities/activityFilter';
import { type ActivityHost, activityKind } from '../activities/activityKind';
import { isVisitNote } from './noteKinds';
import type { NoteRecord } from './noteRequests';
import { fetchVisitsAndNotes } from './visitNotes';

const cards = () => import('./NoteCards');

const adding = {
  text: 'add-note',
  // Uses the right to add media, because the server has none for notes. A note is stored with a shelf.
  isAllowed: ({ rights, slfUid }: ActivityHost) => rights.media && slfUid !== undefined,
} as const;

/** The activity "notes": the customer's own notes and the reports of his visits. */
export const notesActivity = activityKind<NoteRecord>({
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
  Cards: lazyComponent(async () => (await cards()).NoteCards),
  creation: { ...adding, Dialog: lazyComponent(async () => (await cards()).NoteCreation) },
  compact: {
    drawsEmpty: true,
    Cards: lazyComponent(async () => (await cards()).CompactNoteCards),
    creation: {
      ...adding,
      isOffered: ({ slfUid }) => slfUid !== undefined,
      Dialog: lazyComponent(async () => (await cards()).CompactNoteCreation),
    },
  },
});
