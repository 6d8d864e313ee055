import type { ProductFamilyRecord } from '../../core/records/product';

/** A store check: the range of one brand, on one shelf of a customer, on one day. */
export interface CollectionRecord {
  '@rel'?: 'collection';
  /** "<dtb-id>,<uid>" */
  'id-resource': string;
  'dtb-id': number;
  uid: number;
  date: string;
  /** 0 in progress, 1 to send, 2 sent, 3 sent to the host system. */
  status: number;
  'brd-uid': number;
  'brd-name'?: string;
  'slf-uid': number;
  'clntp-uid': number;
  'clntp-name'?: string;
  'cmr-uid': number;
  'usr-uid'?: number | string;
  'usr-first-name'?: string;
  'usr-last-name'?: string;
  'usrpo-uid'?: number;
  /** Only when `fields` asked for it. */
  note?: string | null;
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;
  /** Only when it is posted: all its lines. */
  resource?: CollectionProductRecord[];
}

/** Product by product, or the room that each family takes. */
export type CollectionModel = '4P_MENTREL' | 'FAMILY_MENTREL';

/** One for each model and brand; the brands of a model share its `clntp-uid`. */
export interface CollectionTypeRecord {
  'clntp-uid': number;
  'clntp-code': CollectionModel | (string & {});
  'clntp-name'?: string;
  'brd-uid': number;
  'brd-name'?: string;
  'slf-uid'?: number;
}

/** Null or missing when nothing was recorded; 0 is a value. */
export type Measure = number | null | undefined;

/** What is recorded in the aisle. */
export interface Measures {
  /** 1 on the shelf, 0 absent. */
  value1?: Measure;
  /** Facings; in a family check, shelves. */
  value3?: Measure;
  /** The price on the shelf. */
  value4?: Measure;
  /** 1 out of stock; means nothing unless `value1` is 1. */
  value5?: Measure;
  /** Of the enumeration `CollectionDiscount`. */
  value6?: Measure;
  /** The shelf's level, of value list 20007. */
  value7?: Measure;
  /** In a family check, the width of a shelf in centimetres. */
  value8?: Measure;
  /** Why it is out of stock, of the enumeration `RuptureReasons`. */
  value10?: Measure;
  /** Facings outside the brand's shelf. */
  value15?: Measure;
}

/** A line of a store check. It has more measures than these, which go back to the server as they came. */
export interface CollectionProductRecord extends Measures {
  '@rel'?: 'collection-product';
  '@href'?: string;
  id?: string;
  'id-resource'?: string;
  /** Those of the check: a line has no number of its own. */
  'dtb-id'?: number;
  uid?: number;
  /** Tells the line within its check. */
  'prd-code': string;
  /** Its place along the shelf. */
  order?: number | null;
  'prd-name'?: string;
  'prd-ean-code'?: string;
  'mnf-name'?: string;
  'mnf-competitor'?: number;
  'tmk-name'?: string;
  /** Red in the low byte. */
  'tmk-color'?: number | null;
  /** The price that the maker wishes to see. */
  'prd-target'?: number | null;
  'prd-strategy'?: number;
  /** An innovation. */
  'prd-preorder'?: number;
  'prd-com-priority'?: number | null;
  /** Millimetres. */
  'prd-width'?: number | null;
  /** 1 when the customer has listed the product. */
  value2?: Measure;
  /** 1 mandatory, 0 optional. */
  value30?: Measure;
  /** Its family, where the server can add it. */
  resource?: Partial<ProductFamilyRecord>;
}

/** A line without what is recorded of it. */
export type CheckedProduct = Omit<CollectionProductRecord, keyof Measures>;

/** The room that one family takes on the shelf. */
export interface CollectionFamilyRecord {
  '@rel'?: 'families';
  id?: string;
  'id-resource'?: string;
  'prdfa-uid'?: number;
  'prdfa-dtb-id'?: number;
  'prd-dtb-id'?: number;
  /** Texts in the records that the app makes. */
  'cln-dtb-id'?: number | string;
  'cln-uid'?: number | string;
  /** Metres. */
  length?: number | null;
  resource?: Partial<ProductFamilyRecord>;
}

/** What the server concludes from one stored line. Only the number 1 sets a flag. */
export interface CollectionAlertRecord {
  PrdCode: string;
  /** Listed by the customer. */
  NPLLevel?: number;
  /** Mandatory. */
  ClnPrdValue30?: number;
  /** Mandatory and listed, but absent. */
  Alerte_DN_1?: number;
  /** Present without being mandatory and listed; so is `Alerte_DN_3`. */
  Alerte_DN_2?: number;
  Alerte_DN_3?: number;
  /** Mandatory, listed and present, but out of stock. */
  Alerte_OOS_1?: number;
}

declare module '../../core/lists/listNews' {
  interface ListRecords {
    collectionList: CollectionRecord;
  }
}
