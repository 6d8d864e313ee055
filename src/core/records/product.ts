/** A product of the maker. Its days are written "2026-03-14". */
export interface ProductRecord {
  '@rel'?: 'product';
  '@href'?: string;
  'prd-code': string;
  'id-resource'?: string;
  name: string;
  'ean-code'?: string;
  /** Unit price without tax. */
  price?: number;
  'vat-rate'?: number;
  'tmk-name'?: string;
  'mnf-name'?: string;
  'brd-uid'?: number;
  /** Millimetres. */
  width?: number;
  height?: number;
  depth?: number;
  /** Grams. */
  'net-weight'?: number;
  'gross-weight'?: number;
  /** Marketing period. */
  'start-date'?: string;
  'end-date'?: string;
  /** Out-of-stock period. */
  'unavailability-start-date'?: string;
  'unavailability-end-date'?: string;
  /** False shows the product as not marketed. */
  'can-order'?: boolean;
  /** True leaves the product out of order entry. */
  closed?: boolean;
  /** Period in which store checks count the product. */
  'cln-start-date'?: string;
  'cln-end-date'?: string;
  /** Related records, as far as `fields` asked for them: "product-order-price" holds the order price. */
  resource?: unknown;
}

/** How a product is sold. An order line holds it as "sku". */
export interface ProductCaseRecord {
  '@rel'?: string;
  '@href'?: string;
  'id-resource'?: string;
  'prdcs-code': string;
  /** The product's code; where it is missing, the embedded product has it. */
  'prd-code'?: string;
  name: string;
  /** Units in one case; quantities step by it. */
  'case-count'?: number;
  price?: number;
  'can-order'?: boolean;
  'ean-code'?: string;
  'cip-code'?: string;
  layers?: number;
  'preorder-min-qty'?: number;
  'alcohol-percent'?: number;
  'mnf-name'?: string;
  'tmk-name'?: string;
  /** Rank in lists. */
  order?: number;
  /** The related "product" and, as far as `fields` asked for it, the "order-price". */
  resource?: unknown;
}

/** A node of a catalogue's families. */
export interface ProductFamilyRecord {
  '@rel'?: 'product-family';
  /** "<dtb-id>,<prdfa-uid>" */
  'id-resource': string;
  /** The parent; absent at the top. */
  'id-resource-up'?: string;
  'dtb-id'?: number;
  'prdfa-uid'?: number;
  'prdfa-up-uid'?: number;
  /** 0 at the top. */
  level: number;
  /** Rank among its siblings. */
  order?: number;
  code?: string;
  name?: string;
  note?: string;
  /** Red in the low byte. */
  color?: number;
  /** Added by `buildFamilyTree`. */
  children?: ProductFamilyRecord[];
}

export interface ProductCatalogRecord {
  'prdcg-uid': number | string;
  'id-resource': string;
  code?: string;
  name: string;
  type?: number;
  /** 1 when users browse and order by product case; any other value means by product. */
  ul?: number;
  /** The first and the last day on which the catalogue is valid; either may be missing. */
  'start-date'?: string;
  'end-date'?: string;
  resource?: ProductFamilyRecord | ProductFamilyRecord[];
}

/** A catalogue with its families, flat and as a tree; both are empty until somebody opens the catalogue. */
export interface CatalogEntry extends ProductCatalogRecord {
  families: ProductFamilyRecord[];
  tree: ProductFamilyRecord[];
}

/** The catalogues, by their `prdcg-uid`. */
export type CatalogTree = Record<string, CatalogEntry>;
