import type { ProductCaseRecord } from '../../core/records/product';

/** What an order says of itself. Days read "2026-03-14". */
export interface OrderFields {
  '@rel'?: 'order';
  /** "/order/<id-resource>": where it is posted, and its screen in the app. */
  '@href': string;
  '@can-modify'?: boolean;
  '@can-validate'?: boolean;
  'dtb-id': number;
  'orf-uid': number;
  /** Given by the back office; empty until then. */
  'final-code'?: string;
  'orf-number'?: number | string;
  'usr-uid'?: number;
  /** Of the enumeration "OrderFormStatus"; above 0 nothing can be changed. */
  status: number;
  date: string;
  'delivery-date': string;
  'effective-delivery-date'?: string;
  'customer-ref'?: string;
  note?: string;
  'delivery-note'?: string;
  'invoicing-note'?: string;
  'orfmd-uid': number;
  /** After all discounts. */
  price?: number;
  /** Off the whole order. */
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
  /** Customers, model and owner; in an order that was read by itself also its lines and sub-orders. */
  resource?: unknown;
}

/** The cases of one sort: in the whole order, or in one of its deliveries. */
export interface OrderLineRecord {
  '@rel': 'order-line';
  /** The same in the order's line and in those of its deliveries. */
  'orfln-id': number;
  'prdcs-code': string;
  'prd-code'?: string;
  'ean-code'?: string;
  'ordered-qty'?: number;
  /** The only quantity of a return. */
  'returned-qty'?: number;
  /** These three are null until something is known. */
  'delivered-qty'?: number | null;
  'waiting-qty'?: number | null;
  'aband-qty'?: number | null;
  /** Unit price. */
  'std-price'?: number;
  /** The server grants the levels 1 and 2; level 3 is typed. */
  'free-qty'?: number;
  'free2-qty'?: number;
  'free3-qty'?: number;
  'discount1-percent'?: number;
  'discount2-percent'?: number;
  'discount3-percent'?: number;
  /** Before discounts. */
  price?: number;
  /** After discounts. */
  'total-ht-price'?: number;
  /** Arrives in the line's `resource`, and is posted as a member. */
  sku?: ProductCaseRecord | null;
  /** Added by the app, from the product. */
  'can-order'?: boolean;
}

/** What is delivered on one day. */
export interface SubOrderRecord {
  '@rel': 'sub-order';
  'dtb-id': number;
  'orf-uid': number;
  /** 0 is the order's own sub-order; null asks the server for a new one. */
  'orf-id': number | null;
  status: number;
  date: string;
  'delivery-date': string;
  price?: number;
  /** Its lines. */
  resource?: unknown;
}

type NumberedOrder = Pick<OrderFields, 'final-code' | 'orf-number' | 'orf-uid'>;

/** Without one the order's key names its card, its menu and its file. */
export const orderNumber = (order: NumberedOrder) => order['orf-number'] || order['orf-uid'];

/** The back office's code, or the number in parentheses until there is one. */
export const orderCode = (order: NumberedOrder) =>
  order['final-code'] || `(${Number.parseInt(String(orderNumber(order)), 10)})`;

/** Of what is being typed into an order. */
export const orderDraftName = (idOrder: string) => `order ${idOrder}`;

declare module '../../core/lists/listNews' {
  interface ListRecords {
    orderList: OrderRecord;
  }
}
