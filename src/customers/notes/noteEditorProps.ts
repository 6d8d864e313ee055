import type { NoteRecord } from './noteRequests';

export interface NoteEditorProps {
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
