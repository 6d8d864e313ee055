import { useState } from 'react';
import { useAppSelector } from '../../core/store/appStore';
import { hasDraft } from '../../core/store/drafts';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import { nowTimestamp } from '../../core/values/dates';
import { NoteForm } from './NoteForm';
import { NoteView } from './NoteView';
import { type NoteEditorProps, noteDraft } from './noteEditorProps';
import { isVisitNote } from './noteKinds';
import type { NoteRecord } from './noteRequests';

/** Shows a note to read and edit, or a form for a new one. */
export function NoteEditor(props: NoteEditorProps) {
  const { note, editMode } = props;
  const [isEditing, setIsEditing] = useState(
    () => !note || Boolean(note['@can-modify'] && (editMode || hasDraft(noteDraft(props)))),
  );
  const blank = useBlankNote(props.cmrUid);
  const isEdited = isEditing && !(note && isVisitNote(note));
  return (
    <div style={{ display: 'flex', flexDirection: 'column', gap: '1rem', padding: '1rem' }}>
      {isEdited ? (
        <NoteForm {...props} start={note ?? blank} />
      ) : (
        note && <NoteView {...props} note={note} edit={() => setIsEditing(true)} />
      )}
    </div>
  );
}

/** A new note with nothing typed, dated when the editor opens. */
function useBlankNote(cmrUid: string | number): NoteRecord {
  const slfUid = useSelectedShelfUid();
  const user = useAppSelector((state) => state.user.user);
  const [date] = useState(nowTimestamp);
  return {
    '@rel': 'note',
    'lng-iso-code': null,
    '@can-modify': true,
    '@can-delete': true,
    date,
    'usr-uid': user?.['usr-uid'],
    type: 0,
    context: `cmr-shelf:${slfUid},${cmrUid}`,
    note: null,
  };
}
