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
  /** The user's comment; present only when the request's `fields` ask for it. */
  note?: string | null;
  '@can-modify'?: boolean;
  '@can-delete'?: boolean;
  /** All lines of the check; present only when it is posted. */
  resource?: CollectionProductRecord[];
}

/** The models of a check: by product, or by the room that each family takes. */
export type CollectionModel = '4P_MENTREL' | 'FAMILY_MENTREL';

/** A type of check. There is one for each model and brand; the brands of a model share its `clntp-uid`. */
export interface CollectionTypeRecord {
  'clntp-uid': number;
  'clntp-code': CollectionModel | (string & {});
  'clntp-name'?: string;
  'brd-uid': number;
  'brd-name'?: string;
  'slf-uid'?: number;
}

/** A recorded value. Null or missing when nothing was recorded; 0 is a value. */
export type Measure = number | null | undefined;

/** The values that the user records at the shelf. */
export interface Measures {
  /** 1 on the shelf, 0 absent. */
  value1?: Measure;
  /** Facings; in a family check, shelves. */
  value3?: Measure;
  /** The price on the shelf. */
  value4?: Measure;
  /** 1 out of stock; means nothing unless `value1` is 1. */
  value5?: Measure;
  /** The discount, a value of the enumeration `CollectionDiscount`. */
  value6?: Measure;
  /** The shelf's level, a value of list 20007. */
  value7?: Measure;
  /** In a family check, the width of a shelf in centimetres. */
  value8?: Measure;
  /** The reason for being out of stock, a value of the enumeration `RuptureReasons`. */
  value10?: Measure;
  /** Facings outside the brand's shelf. */
  value15?: Measure;
}

/** A line of a store check. The server sends more measures than these; they go back as they came. */
export interface CollectionProductRecord extends Measures {
  '@rel'?: 'collection-product';
  '@href'?: string;
  id?: string;
  'id-resource'?: string;
  /** `dtb-id` and `uid` are those of the check: a line has no number of its own. */
  'dtb-id'?: number;
  uid?: number;
  /** The product's code, which identifies the line within its check. */
  'prd-code': string;
  /** The line's place along the shelf. */
  order?: number | null;
  'prd-name'?: string;
  'prd-ean-code'?: string;
  'mnf-name'?: string;
  'mnf-competitor'?: number;
  'tmk-name'?: string;
  /** The trademark's colour, with red in the low byte. */
  'tmk-color'?: number | null;
  /** The price that the maker wishes to see. */
  'prd-target'?: number | null;
  'prd-strategy'?: number;
  /** Set for an innovation. */
  'prd-preorder'?: number;
  'prd-com-priority'?: number | null;
  /** The product's width in millimetres. */
  'prd-width'?: number | null;
  /** 1 when the customer has listed the product. */
  value2?: Measure;
  /** 1 for a mandatory product, 0 for an optional one. */
  value30?: Measure;
  /** The product's family, where the server can add it. */
  resource?: Partial<ProductFamilyRecord>;
}

/** A line without the values that are recorded for it. */
export type CheckedProduct = Omit<CollectionProductRecord, keyof Measures>;

/** The room that one family takes on the shelf. */
export interface CollectionFamilyRecord {
  '@rel'?: 'families';
  id?: string;
  'id-resource'?: string;
  'prdfa-uid'?: number;
  'prdfa-dtb-id'?: number;
  'prd-dtb-id'?: number;
  /** `cln-dtb-id` and `cln-uid` name the check. They are texts in the records that the app creates. */
  'cln-dtb-id'?: number | string;
  'cln-uid'?: number | string;
  /** The family's shelf length in metres. */
  length?: number | null;
  resource?: Partial<ProductFamilyRecord>;
}

/** Flags that the server computes from one stored line. Only the number 1 sets a flag. */
export interface CollectionAlertRecord {
  PrdCode: string;
  /** Set when the customer has listed the product. */
  NPLLevel?: number;
  /** Set for a mandatory product. */
  ClnPrdValue30?: number;
  /** Set for a mandatory and listed product that is absent. */
  Alerte_DN_1?: number;
  /** Set for a product that is present without being mandatory and listed; so is `Alerte_DN_3`. */
  Alerte_DN_2?: number;
  Alerte_DN_3?: number;
  /** Set for a mandatory, listed and present product that is out of stock. */
  Alerte_OOS_1?: number;
}

declare module '../../core/lists/listNews' {
  interface ListRecords {
    collectionList: CollectionRecord;
  }
}
