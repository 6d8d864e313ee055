import type { UserDataRecord } from '../../core/records/user';
import { pathPart } from '../../core/server/urls';

/** A number as the server sends it, a text as a select hands it over. Null and the empty text mean none. */
type Code = number | string | null;

/** What the forms write. */
export interface LitigationFields {
  'cmr-uid': number | string;
  /** The shelf that was selected at its creation, as a text. */
  'lit-info-n1'?: string;
  /** The assignee's `usr-uid`. */
  'lit-info-n2'?: Code;
  /** Of a ticket: the product key of its inventory element. */
  'lit-info-a1'?: string | null;
  /** Claims and tickets number theirs differently: 4 is closed for one, incomplete for the other. */
  'lit-status'?: number;
  'lit-type'?: Code;
  'lit-org-type'?: Code;
  'lit-org-type-text'?: string;
  'lit-close-type'?: Code;
  'lit-start-date'?: string;
  'lit-upd-date'?: string;
  'lit-end-date'?: string;
  'lit-note'?: string;
  /** The `inv-code` of its invoice. */
  'lit-invoice-ref'?: string;
  /** Its order, as `orderReference` writes it. */
  'lit-discount-ref'?: string;
}

/** A customer's claim, or with `TICKET_ORIGIN` a maintenance ticket of a location. */
export interface LitigationRecord extends LitigationFields {
  '@rel'?: 'litigation';
  '@href': string;
  'id-resource': string;
  'dtb-id'?: number;
  'lit-uid': number;
  /** Only where one record is read: lists and the answers to a write come without it. */
  'lit-code'?: string;
  /** The creator. */
  'usr-uid'?: number;
  resource?: UserDataRecord | UserDataRecord[];
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;
}

/** A comment on a claim, before the server has it. */
export interface NewLitigationNote {
  '@rel': 'note';
  /** "litigation:<id-resource>" */
  context: string;
  note?: string;
  timestamp: string;
  'usr-uid'?: number | string;
  'lng-iso-code': null;
  type: null;
}

export interface LitigationNote extends NewLitigationNote {
  'id-resource': string;
  /** What its pictures hold in `doc-assoc-code`. */
  id: string;
  /** The moment of its last change. */
  date?: string;
  '@can-modify'?: boolean;
}

export const TICKET_ORIGIN = 100;
export const LONGEST_DESCRIPTION = 2000;

export const LitigationStatus = { draft: 0, open: 1, inProgress: 2, treated: 3, closed: 4, canceled: 999 } as const;

export const litigationStatusGroups = { ongoing: [0, 1, 2], finished: [3, 4], canceled: [999] };

export const statusOf = (litigation: LitigationFields) => Number(litigation['lit-status'] ?? 0);

/** It may be changed, closed and commented on. */
export const isEditable = (litigation: LitigationRecord) =>
  litigation['@can-modify'] === true && statusOf(litigation) !== LitigationStatus.closed;

/** Nobody has taken it up yet. */
const isUntouched = (litigation: LitigationRecord) => statusOf(litigation) <= LitigationStatus.open;

/** Once somebody has taken a claim up, its text is no longer the representative's to change on the wide screen. */
export const isTextEditable = (litigation: LitigationRecord) => isEditable(litigation) && isUntouched(litigation);

export const isDeletable = (litigation: LitigationRecord) =>
  isUntouched(litigation) && litigation['@can-delete'] !== false;

/** Database and number, written together. */
export const litigationNumber = (litigation: LitigationRecord) =>
  `${litigation['dtb-id'] ?? ''}${litigation['lit-uid']}`;

export const litigationDisplayCode = (litigation: LitigationRecord) =>
  litigation['lit-code'] || `(${litigationNumber(litigation)})`;

export const litigationPath = (litigation: LitigationRecord, cmrUid = litigation['cmr-uid']) =>
  `/customer/${pathPart(cmrUid)}${litigation['@href']}`;

/** The product key of a ticket's inventory element; empty for a ticket of the location itself. */
export function elementKeyOf({ 'lit-info-a1': key }: LitigationFields): string {
  // Older tickets of a location hold that word.
  return !key || key === 'undefined' ? '' : key;
}

/** What is typed for a claim or ticket lies below this name, and ends with it. */
export const draftNameOf = (id: string) => `litigation ${id}`;

export const changeDraftName = (id: string) => `${draftNameOf(id)}/change`;

/** One draft of a new claim for each customer, and of a new ticket for each location and element. */
export const creationDraftName = (fields: LitigationFields) =>
  Number(fields['lit-org-type']) === TICKET_ORIGIN
    ? `new ticket ${fields['cmr-uid']} ${elementKeyOf(fields)}`
    : `new claim ${fields['cmr-uid']}`;

declare module '../../core/lists/listNews' {
  interface ListRecords {
    litigationList: LitigationRecord;
  }
}
