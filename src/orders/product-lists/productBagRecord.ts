import type { PrivateList } from '../../controls/private-lists/privateList';
import { childrenByRel } from '../../core/server/envelope';

/** A product as its list describes it. */
export interface ProductBagEntry {
  '@rel': string;
  '@href': string;
  'prd-code': string;
  name: string;
}

export interface ProductBagRecord extends PrivateList {
  '@rel'?: 'product-bag';
  'dtb-id': number;
  'prdbg-uid': number;
  private?: boolean;
  /** 1 for a list of products. */
  type?: number;
  'creation-date'?: string;
  'modification-date'?: string;
  /** The list's products; missing when all lists are read at once. */
  resource?: ProductBagEntry | ProductBagEntry[];
}

export const productsOfBag = (bag?: ProductBagRecord) => childrenByRel<ProductBagEntry>(bag, 'product');

export const productBagDate = (bag: ProductBagRecord) => bag['modification-date'] || bag['creation-date'];

declare module '../../core/lists/listNews' {
  interface ListRecords {
    productBagList: ProductBagRecord;
  }
}
