import type { PrivateList } from '../../controls/private-lists/privateList';
import { childrenByRel } from '../../core/server/envelope';

/** What a list tells of one of its products. */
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
  /** 1 for products. */
  type?: number;
  'creation-date'?: string;
  'modification-date'?: string;
  /** Its products, where one list is read alone. */
  resource?: ProductBagEntry | ProductBagEntry[];
}

export const productsOfBag = (bag?: ProductBagRecord) => childrenByRel<ProductBagEntry>(bag, 'product');

export const productBagDate = (bag: ProductBagRecord) => bag['modification-date'] || bag['creation-date'];

declare module '../../core/lists/listNews' {
  interface ListRecords {
    productBagList: ProductBagRecord;
  }
}
