import { addingTo } from '../../core/lists/historyLists';
import { apiClient } from '../../core/server/apiClient';
import { resourceList, singleRecord } from '../../core/server/envelope';
import { createdRecord } from '../../core/server/requiredRecord';
import { type Id, pathPart } from '../../core/server/urls';

/** A dated note on a customer. Claims keep their comments in the same form. */
export interface NoteRecord {
  '@rel': 'note';
  '@href'?: string;
  'id-resource'?: string;
  'not-uid'?: number;
  /** "2026-03-14 09:05:00", local time. */
  date: string;
  /** The user who wrote the note. */
  'usr-uid'?: string | number;
  /** A value of the enumeration "CmrshntType"; 0 in a new note. */
  type?: number;
  subject?: string | null;
  note: string | null;
  /** The owner: "cmr-shelf:<slf-uid>,<cmr-uid>". In lists only "cmr-shelf", or "appointment" for a visit's report. */
  context?: string;
  'lng-iso-code'?: string | null;
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;
}

const notesPath = (cmrUid: Id, slfUid: Id) => `customer/${pathPart(cmrUid)}/cmr-shelf/${pathPart(slfUid)}/note`;

/** Reads a customer's notes, newest first. */
export async function fetchCustomerNotes(slfUid: Id, cmrUid: Id): Promise<NoteRecord[]> {
  return resourceList(await apiClient.apiGet(`${notesPath(cmrUid, slfUid)}?format=json&sort=-date`));
}

export async function createCustomerNote(cmrUid: Id, slfUid: Id, note: NoteRecord): Promise<NoteRecord> {
  const creation = apiClient.apiPost(`${notesPath(cmrUid, slfUid)}?format=json`, { resource: note });
  return addingTo('noteList', creation.then(createdRecord<NoteRecord>));
}

export async function updateCustomerNote(cmrUid: Id, slfUid: Id, note: NoteRecord): Promise<NoteRecord> {
  // The server needs the slash after the id.
  const path = `${notesPath(cmrUid, slfUid)}/${pathPart(note['id-resource'] ?? '')}/?format=json`;
  return singleRecord<NoteRecord>(await apiClient.apiPostRepeatable(path, { resource: note })) ?? note;
}

export function deleteCustomerNote(cmrUid: Id, slfUid: Id, noteId: Id) {
  return apiClient.apiDelete(`${notesPath(cmrUid, slfUid)}/${pathPart(noteId)}/delete?format=json`);
}

declare module '../../core/lists/listNews' {
  interface ListRecords {
    noteList: NoteRecord;
  }
}
