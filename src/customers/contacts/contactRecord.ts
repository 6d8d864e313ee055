import type { CustomerShelfRecord } from '../../core/records/customer';

/** A customer for whom the contact works, on one shelf. */
type ContactShelfLink = Pick<CustomerShelfRecord, '@rel' | 'slf-uid' | 'cmr-uid' | 'cmr-code' | 'cmr-name'>;

/** A person at a customer. Whatever else the server sends travels along and goes back with a save. */
export interface ContactRecord {
  '@rel'?: 'contact';
  /** Also the address of the contact's screen in the app. */
  '@href'?: string;
  id?: string;
  'id-resource'?: string;
  'dtb-id'?: number;
  'cmrshct-uid'?: number;
  /** Of the enumeration "CmrshctCivility". */
  civility?: number | string | null;
  'last-name'?: string;
  'first-name'?: string;
  /** Of the enumeration "CmrshctPosition". */
  'cmrshctpo-uid'?: number | string | null;
  /** What the contact does there, in free text; at the Norvane client a value of "CmrshctJob". */
  job?: string | null;
  'info-n1'?: number | null;
  /** "0" stands for none, also in `email`. */
  phone?: string | null;
  email?: string | null;
  /** "1980-03-14". Older records hold a time stamp in UTC, the evening before. */
  'birth-date'?: string | null;
  /** Archived. */
  deleted?: boolean;
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;
  /** Only when asked for: one link as an object, several as a list. */
  'cmr-shelf'?: ContactShelfLink | ContactShelfLink[];
}

declare module '../../core/lists/listNews' {
  interface ListRecords {
    contactList: ContactRecord;
  }
}
