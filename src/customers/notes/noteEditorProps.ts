import type { NoteRecord } from './noteRequests';

/** Tell the host, which shows the note in its own list. Lists of earlier screens follow by themselves. */
export interface NoteHandlers {
  updateNoteHandler?: (note: NoteRecord) => void;
  addNoteHandler?: (note: NoteRecord) => void;
  deleteNoteHandler?: (idResource: string) => void;
}

export interface NoteEditorProps extends NoteHandlers {
  cmrUid: string | number;
  /** None to write a new one. */
  note?: NoteRecord;
  /** Starts by editing the note, if the user may. */
  editMode?: boolean;
  onClose: () => void;
}

/** Names what was typed into a note and not saved. */
export const noteDraft = ({ cmrUid, note }: Pick<NoteEditorProps, 'cmrUid' | 'note'>) =>
  `note ${note?.['id-resource'] ?? 'to come'} of customer ${cmrUid}`;
