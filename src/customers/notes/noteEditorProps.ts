import type { Id } from '../../core/server/urls';
import { selectedShelfUid } from '../../core/store/selectedShelf';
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
  note ? `${changedNotes(cmrUid, selectedShelfUid())}/${note['id-resource']}` : `new note of customer ${cmrUid}`;

/** Holds the drafts of a customer's notes, which belong to a shelf. */
export const changedNotes = (cmrUid: Id, slfUid: Id = '') => `notes of customer ${cmrUid} on shelf ${slfUid}`;
