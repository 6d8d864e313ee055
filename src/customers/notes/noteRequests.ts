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
  /** Who wrote it. */
  'usr-uid'?: string | number;
  /** Of the enumeration "CmrshntType"; 0 in a new note. */
  type?: number;
  subject?: string | null;
  note: string | null;
  /** What it belongs to: "cmr-shelf:<slf-uid>,<cmr-uid>". In lists "cmr-shelf", or "appointment" for a visit's note. */
  context?: string;
  'lng-iso-code'?: string | null;
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;
}

const notesPath = (cmrUid: Id, slfUid: Id) => `customer/${pathPart(cmrUid)}/cmr-shelf/${pathPart(slfUid)}/note`;

/** Newest first. */
export async function fetchCustomerNotes(slfUid: Id, cmrUid: Id): Promise<NoteRecord[]> {
  return resourceList(await apiClient.apiGet(`${notesPath(cmrUid, slfUid)}?format=json&sort=-date`));
}

export async function createCustomerNote(cmrUid: Id, slfUid: Id, note: NoteRecord): Promise<NoteRecord> {
  const creation = apiClient.apiPost(`${notesPath(cmrUid, slfUid)}?format=json`, { resource: note });
  return addingTo('noteList', creation.then(createdRecord<NoteRecord>));
}

export async function updateCustomerNote(cmrUid: Id, slfUid: Id, note: NoteRecord): Promise<NoteRecord> {
  // The server wants the slash after the id.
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
