import type { ProductCaseRecord } from '../../core/records/product';

/** The order's own fields. Days are written "2026-03-14". */
export interface OrderFields {
  '@rel'?: 'order';
  /** "/order/<id-resource>": the path that the order is posted to, and that of its screen in the app. */
  '@href': string;
  '@can-modify'?: boolean;
  '@can-validate'?: boolean;
  'dtb-id': number;
  'orf-uid': number;
  /** The code that the back office gives to the order; empty until then. */
  'final-code'?: string;
  'orf-number'?: number | string;
  'usr-uid'?: number;
  /** A value of the enumeration "OrderFormStatus"; above 0 nothing can be changed. */
  status: number;
  date: string;
  'delivery-date': string;
  'effective-delivery-date'?: string;
  'customer-ref'?: string;
  note?: string;
  'delivery-note'?: string;
  'invoicing-note'?: string;
  'orfmd-uid': number;
  /** The order's total after all discounts. */
  price?: number;
  /** The discount on the whole order. */
  'discount-percent'?: number;
  /** The customer's channel whose addresses were chosen. */
  'cmrcn-dtb-id'?: number | null;
  'cmrcn-uid'?: number | string | null;
  'cmr-delivered-uid'?: number;
  'cmr-invoiced-uid'?: number;
  'cmr-payed-uid'?: number;
  /** Payment terms: value and label in the enumeration "PlmName". */
  'plm-uid'?: string;
  'plm-name'?: string;
  /** Delivery costs. */
  'info-n2'?: number;
}

export interface OrderRecord extends OrderFields {
  /** "<dtb-id>,<orf-uid>" */
  'id-resource': string;
  '@can-delete'?: boolean;
  'orfmd-name'?: string;
  /** Customers, model and owner. Lines and sub-orders too, unless the order comes from a list. */
  resource?: unknown;
}

/** One product case with its quantities, in the whole order or in one of its deliveries. */
export interface OrderLineRecord {
  '@rel': 'order-line';
  /** The line's number, the same in the whole order and in each of its deliveries. */
  'orfln-id': number;
  'prdcs-code': string;
  'prd-code'?: string;
  'ean-code'?: string;
  'ordered-qty'?: number;
  /** The quantity of a return, whose `ordered-qty` is 0. */
  'returned-qty'?: number;
  /** Cases delivered, still to come and abandoned: each is null until the server knows it. */
  'delivered-qty'?: number | null;
  'waiting-qty'?: number | null;
  'aband-qty'?: number | null;
  /** Unit price. */
  'std-price'?: number;
  /** Free cases: the server grants the levels 1 and 2, the user types level 3. */
  'free-qty'?: number;
  'free2-qty'?: number;
  'free3-qty'?: number;
  'discount1-percent'?: number;
  'discount2-percent'?: number;
  'discount3-percent'?: number;
  /** The line's amount before discounts. */
  price?: number;
  /** The line's amount after discounts. */
  'total-ht-price'?: number;
  /** The product case. Arrives in the line's `resource`, and is posted as a member. */
  sku?: ProductCaseRecord | null;
  /** Whether the product can be ordered; the app copies it from the product. */
  'can-order'?: boolean;
}

/** The part of an order that is delivered on one day. */
export interface SubOrderRecord {
  '@rel': 'sub-order';
  'dtb-id': number;
  'orf-uid': number;
  /** The delivery's number: 0 is the order's own sub-order, null asks the server to number a new one. */
  'orf-id': number | null;
  status: number;
  date: string;
  'delivery-date': string;
  price?: number;
  /** The delivery's lines. */
  resource?: unknown;
}

type NumberedOrder = Pick<OrderFields, 'final-code' | 'orf-number' | 'orf-uid'>;

/** The number that names the order on its card, menu and file; without one, a part of its key. */
export const orderNumber = (order: NumberedOrder) => order['orf-number'] || order['orf-uid'];

/** The back office's code, or the number in parentheses until there is one. */
export const orderCode = (order: NumberedOrder) =>
  order['final-code'] || `(${Number.parseInt(String(orderNumber(order)), 10)})`;

/** The name of the draft with an order's unsaved changes. */
export const orderDraftName = (idOrder: string) => `order ${idOrder}`;

declare module '../../core/lists/listNews' {
  interface ListRecords {
    orderList: OrderRecord;
  }
}
