import type { ProductCaseRecord } from '../../core/records/product';
import { childrenByRel, findByRel } from '../../core/server/envelope';
import type { OrderLineRecord, OrderRecord, SubOrderRecord } from './orderRecord';
import { type OrderHeaderEntry, type OrderState, orderKeyOf, type ProductDict } from './orderState';
import { loadProductDict } from './productDict';

const headerFields = [
  '@href',
  '@rel',
  '@can-modify',
  '@can-validate',
  'dtb-id',
  'orf-uid',
  'final-code',
  'orf-number',
  'usr-uid',
  'status',
  'date',
  'delivery-date',
  'effective-delivery-date',
  'customer-ref',
  'note',
  'delivery-note',
  'invoicing-note',
  'orfmd-uid',
  'price',
  'discount-percent',
  'cmrcn-dtb-id',
  'cmrcn-uid',
  'cmr-delivered-uid',
  'cmr-invoiced-uid',
  'cmr-payed-uid',
  'plm-uid',
  'plm-name',
  'info-n2',
] as const;

const lineFields = [
  '@rel',
  'orfln-id',
  'prdcs-code',
  'prd-code',
  'ean-code',
  'ordered-qty',
  'returned-qty',
  'delivered-qty',
  'waiting-qty',
  'aband-qty',
  'std-price',
  'free-qty',
  'free2-qty',
  'free3-qty',
  'discount1-percent',
  'discount2-percent',
  'discount3-percent',
  'price',
  'total-ht-price',
] as const;

/** Copies these fields; one that the record lacks stays absent. */
const pick = <T extends object, K extends keyof T>(record: T, fields: readonly K[]) =>
  Object.fromEntries(fields.filter((field) => field in record).map((field) => [field, record[field]])) as Pick<T, K>;

const linesOf = (parent: OrderRecord | SubOrderRecord) => childrenByRel<OrderLineRecord>(parent, 'order-line');
const lineKeyOf = (parentKey: string, line: OrderLineRecord) => `${parentKey},${line['orfln-id']}`;
const subOrderKeyOf = (subOrder: SubOrderRecord) => `${orderKeyOf(subOrder)},${subOrder['orf-id']}`;

/** The order's deliveries. Sub-order 0 counts as a delivery only with `useOnlySubOrder0`. */
const keptSubOrders = (order: OrderRecord, useOnlySubOrder0: boolean) =>
  childrenByRel<SubOrderRecord & { 'orf-id': number }>(order, 'sub-order').filter(
    ({ 'orf-id': id }) => id > 0 || (useOnlySubOrder0 && id === 0),
  );

function normaliseOrderHeader(order: OrderRecord, useOnlySubOrder0: boolean): OrderState['orders'] {
  const key = orderKeyOf(order);
  const related = <Rel extends keyof OrderHeaderEntry>(rel: Rel) =>
    (findByRel(order, rel) ?? null) as OrderHeaderEntry[Rel];
  const customer = related('customer');
  return {
    [key]: {
      ...pick(order, headerFields),
      ...(customer && { customer }),
      'customer-delivered': related('customer-delivered'),
      'customer-invoiced': related('customer-invoiced'),
      'customer-payed': related('customer-payed'),
      'orf-model': related('orf-model'),
      'user-data': related('user-data'),
      'order-line': linesOf(order).map((line) => lineKeyOf(key, line)),
      'sub-order': keptSubOrders(order, useOnlySubOrder0).map(subOrderKeyOf),
    },
  };
}

function normaliseOrderLines(order: OrderRecord): OrderState['orderLines'] {
  const idOrder = orderKeyOf(order);
  return Object.fromEntries(
    linesOf(order).map((line) => {
      const key = lineKeyOf(idOrder, line);
      const sku = findByRel<ProductCaseRecord>(line, 'sku') ?? null;
      return [key, { ...pick(line, lineFields), 'id-order': idOrder, 'id-order-line': key, sku }];
    }),
  );
}

function normaliseSubOrders(order: OrderRecord, useOnlySubOrder0: boolean): OrderState['subOrders'] {
  return Object.fromEntries(
    keptSubOrders(order, useOnlySubOrder0).map((subOrder) => {
      const key = subOrderKeyOf(subOrder);
      const entry = {
        ...pick(subOrder, ['@rel', 'orf-id', 'status', 'date', 'delivery-date', 'price']),
        'id-order': orderKeyOf(order),
        'id-sub-order': key,
        'order-line': linesOf(subOrder).map((line) => lineKeyOf(key, line)),
      };
      return [key, entry];
    }),
  );
}

/** The lines of all deliveries, with the product case from the order's own lines: only those carry it. */
function normaliseSubOrderLines(
  order: OrderRecord,
  useOnlySubOrder0: boolean,
  orderLines: OrderState['orderLines'],
): OrderState['subOrderLines'] {
  const idOrder = orderKeyOf(order);
  return Object.fromEntries(
    keptSubOrders(order, useOnlySubOrder0).flatMap((subOrder) =>
      linesOf(subOrder).map((line) => {
        const entry = {
          ...pick(line, lineFields),
          'id-order': idOrder,
          'id-order-line': lineKeyOf(idOrder, line),
          'id-sub-order': subOrderKeyOf(subOrder),
          'id-sub-order-line': lineKeyOf(subOrderKeyOf(subOrder), line),
          sku: orderLines[lineKeyOf(idOrder, line)]?.sku ?? null,
        };
        return [entry['id-sub-order-line'], entry];
      }),
    ),
  );
}

/**
 * Splits the server's record into the state that is edited, and reads whether its products can be ordered. Reads the
 * `known` products again only with `readsAll`.
 */
export async function normaliseOrder(
  order: OrderRecord,
  useOnlySubOrder0: boolean,
  isReturn = false,
  known: ProductDict = {},
  readsAll = false,
): Promise<OrderState> {
  const orderLines = normaliseOrderLines(order);
  return {
    orders: normaliseOrderHeader(order, useOnlySubOrder0),
    orderLines,
    subOrders: normaliseSubOrders(order, useOnlySubOrder0),
    subOrderLines: normaliseSubOrderLines(order, useOnlySubOrder0, orderLines),
    productDict: await loadProductDict(Object.values(orderLines), known, readsAll),
    isReturn,
  };
}
