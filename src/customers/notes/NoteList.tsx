import Typography from '@mui/material/Typography';
import type { CSSProperties } from 'react';
import { CardFrame } from '../../controls/cards/CardFrame';
import { CardRows } from '../../controls/cards/CardRows';
import { EmptyText } from '../../controls/EmptyText';
import { fewLines } from '../../controls/oneLine';
import { kindSquare, RecordKindIcon } from '../../controls/pictures/RecordKindIcon';
import { ResourceKind } from '../../controls/pictures/recordKinds';
import { useSavedRecord } from '../../core/lists/listNews';
import { ImportantMark } from './ImportantMark';
import { NoteModal } from './NoteModal';
import { isImportant, isVisitNote, noteTitle } from './noteKinds';
import type { NoteRecord } from './noteRequests';

interface NoteListProps {
  /** Sorted: newest first. */
  noteList: NoteRecord[];
  cmrUid: string | number;
  /** The largest number of notes to show. */
  displayCount?: number;
}

const fiveLines: CSSProperties = {
  ...fewLines(5),
  whiteSpace: 'pre-line',
  overflowWrap: 'anywhere',
};

/** Notes in short; a click opens one in a dialog. */
export function NoteList({ noteList, displayCount, cmrUid }: NoteListProps) {
  const [opened, setOpened] = useSavedRecord<NoteRecord>('noteList');

  const shown = noteList.slice(0, displayCount);
  return (
    <>
      <CardRows records={shown}>
        {(note, index) => (
          <CardFrame
            key={`${note.context} ${note['id-resource']}`}
            $statusColor={isImportant(note) ? 'var(--action)' : undefined}
            $divider={index < shown.length - 1}
            onClick={() => setOpened(note)}
          >
            <NoteSummary note={note} />
          </CardFrame>
        )}
      </CardRows>
      {opened && <NoteModal cmrUid={cmrUid} $isOpen note={opened} closeModal={() => setOpened(undefined)} />}
    </>
  );
}

function NoteSummary({ note }: { note: NoteRecord }) {
  const ofVisit = isVisitNote(note);
  return (
    <div data-testid="note-summary">
      <Typography
        component="div"
        sx={{ display: 'flex', alignItems: 'center', gap: '0.5rem', marginBottom: '0.25rem' }}
      >
        <RecordKindIcon kind={ofVisit ? ResourceKind.Visit : ResourceKind.Note} style={kindSquare} />
        <span style={{ flex: 1 }}>{noteTitle(note, 'visit-of')}</span>
        {isImportant(note) && <ImportantMark />}
      </Typography>
      {!ofVisit && (note.subject ? <strong style={fiveLines}>{note.subject}</strong> : <EmptyText />)}
      <div style={fiveLines}>{note.note}</div>
    </div>
  );
}
