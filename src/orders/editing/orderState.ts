import type { CustomerAddressRecord, CustomerRecord } from '../../core/records/customer';
import type { ProductRecord } from '../../core/records/product';
import type { UserDataRecord } from '../../core/records/user';
import type { OrderFields, OrderLineRecord, SubOrderRecord } from './orderRecord';

export interface OrderHeaderEntry extends OrderFields {
  customer?: CustomerRecord;
  'customer-delivered': CustomerAddressRecord | null;
  'customer-invoiced': CustomerAddressRecord | null;
  'customer-payed': CustomerAddressRecord | null;
  'orf-model': { name?: string } | null;
  'user-data': UserDataRecord | null;
  /** Keys of the order's lines. */
  'order-line': string[];
  /** Keys of the order's deliveries, in the sequence in which they show. */
  'sub-order': string[];
}

/** A line of the whole order: the sum of the sub-order lines that share its `orfln-id`. */
export interface OrderLineEntry extends OrderLineRecord {
  'id-order': string;
  'id-order-line': string;
}

export interface SubOrderEntry extends Pick<SubOrderRecord, '@rel' | 'status' | 'date' | 'delivery-date' | 'price'> {
  /** The delivery's number; negative until the server has stored the delivery. */
  'orf-id': number;
  'id-order': string;
  'id-sub-order': string;
  /** Keys of the delivery's lines. */
  'order-line': string[];
}

export interface SubOrderLineEntry extends OrderLineEntry {
  'id-sub-order': string;
  'id-sub-order-line': string;
}

export type ProductAvailability = Pick<
  ProductRecord,
  'unavailability-start-date' | 'unavailability-end-date' | 'start-date' | 'end-date' | 'closed' | 'can-order'
>;

/** Availability by `prd-code`. A product that could not be read has its key here without a value. */
export type ProductDict = Record<string, ProductAvailability | undefined>;

/** The order being edited, flat. Keys are ids joined by commas, each level adding its own to its parent's key. */
export interface OrderState {
  /** The order's header, by "<dtb-id>,<orf-uid>". Only one order is edited at a time. */
  orders: Record<string, OrderHeaderEntry>;
  /** Lines of the whole order, by "<order key>,<orfln-id>". */
  orderLines: Record<string, OrderLineEntry>;
  /** Deliveries, by "<order key>,<orf-id>". */
  subOrders: Record<string, SubOrderEntry>;
  /** Lines of the deliveries, by "<sub-order key>,<orfln-id>". */
  subOrderLines: Record<string, SubOrderLineEntry>;
  productDict: ProductDict;
  isReturn: boolean;
}

export const initialOrderState: OrderState = {
  // The id in the page's address is looked up here: "constructor" must find nothing.
  orders: Object.create(null),
  orderLines: {},
  subOrders: {},
  subOrderLines: {},
  productDict: {},
  isReturn: false,
};

export const orderKeyOf = (record: { 'dtb-id': number; 'orf-uid': number }) =>
  `${record['dtb-id']},${record['orf-uid']}`;

export const subOrderLinesOf = (subOrder: SubOrderEntry | undefined, lines: OrderState['subOrderLines']) =>
  subOrder?.['order-line'].map((key) => lines[key]).filter((line) => line !== undefined) ?? [];

export const findOrderLineByPrdcsCode = <Line extends OrderLineRecord>(code: string, lines: readonly Line[]) =>
  lines.find((line) => line['prdcs-code'] === code) ?? null;

/** The line of a product case in one delivery. */
export const lineOfCase = ({ subOrders, subOrderLines }: OrderState, subOrderId: string, code: string) =>
  findOrderLineByPrdcsCode(code, subOrderLinesOf(subOrders[subOrderId], subOrderLines)) ?? undefined;

export type NewSubOrder = Omit<SubOrderEntry, 'orf-id' | 'id-sub-order'>;

export const newSubOrder = (deliveryDate: string, orderDate: string, idOrder: string): NewSubOrder => ({
  '@rel': 'sub-order',
  'id-order': idOrder,
  status: 0,
  date: orderDate,
  'delivery-date': deliveryDate,
  price: 0,
  'order-line': [],
});
