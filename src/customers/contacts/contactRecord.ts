import type { CustomerShelfRecord } from '../../core/records/customer';

/** A customer for whom the contact works, on one shelf. */
type ContactShelfLink = Pick<CustomerShelfRecord, '@rel' | 'slf-uid' | 'cmr-uid' | 'cmr-code' | 'cmr-name'>;

/** A person at a customer. Fields that the server sends beyond these go back with a save. */
export interface ContactRecord {
  '@rel'?: 'contact';
  /** The contact's address, at the server and in the app. */
  '@href'?: string;
  id?: string;
  'id-resource'?: string;
  'dtb-id'?: number;
  'cmrshct-uid'?: number;
  /** A value of the enumeration "CmrshctCivility". */
  civility?: number | string | null;
  'last-name'?: string;
  'first-name'?: string;
  /** A value of the enumeration "CmrshctPosition". */
  'cmrshctpo-uid'?: number | string | null;
  /** The contact's work at the customer, in free text; at the Norvane client a value of "CmrshctJob". */
  job?: string | null;
  'info-n1'?: number | null;
  /** "0" means that there is none, as in `email`. */
  phone?: string | null;
  email?: string | null;
  /** "1980-03-14". Older records hold a time stamp in UTC, the evening before. */
  'birth-date'?: string | null;
  /** Set when the contact is archived. */
  deleted?: boolean;
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;
  /** The customers for whom the contact works, only when requested. A single one comes without an array. */
  'cmr-shelf'?: ContactShelfLink | ContactShelfLink[];
}

declare module '../../core/lists/listNews' {
  interface ListRecords {
    contactList: ContactRecord;
  }
}
