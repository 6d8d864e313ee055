import type { OrderRecord } from '../../../src/orders/editing/orderRecord';

const line = (id: number, code: string, quantity: number, unitPrice: number) => ({
  '@rel': 'order-line',
  'orfln-id': id,
  'prdcs-code': `${code}C`,
  'prd-code': code,
  'ordered-qty': quantity,
  'std-price': unitPrice,
  price: quantity * unitPrice,
  'total-ht-price': quantity * unitPrice,
});

const withSku = (orderLine: ReturnType<typeof line>) => ({
  ...orderLine,
  resource: { '@rel': 'sku', 'prdcs-code': orderLine['prdcs-code'], 'prd-code': orderLine['prd-code'], name: 'Miel' },
});

const subOrder = (id: number, day: string, resource?: unknown) => ({
  '@rel': 'sub-order',
  'dtb-id': 1,
  'orf-uid': 7,
  'orf-id': id,
  status: 0,
  date: '2031-03-01',
  'delivery-date': day,
  resource,
});

/** Order "1,7" as the server sends it: A on 4 and 11 March, B on 11 March, and the order's own sub-order. */
export const sampleOrder = (changes: Partial<OrderRecord> = {}): OrderRecord => ({
  '@rel': 'order',
  '@href': '/order/1,7',
  'id-resource': '1,7',
  '@can-modify': true,
  '@can-validate': true,
  'dtb-id': 1,
  'orf-uid': 7,
  'orf-number': '00042',
  'final-code': '',
  'orfmd-uid': 1,
  status: 0,
  date: '2031-03-01',
  'delivery-date': '2031-03-04',
  'cmr-delivered-uid': 12,
  price: 17.5,
  resource: [
    { '@rel': 'customer', 'cmr-uid': 12, name: 'Halles' },
    withSku(line(1, 'A', 3, 2.5)),
    withSku(line(5, 'B', 1, 10)),
    subOrder(0, '2031-03-04'),
    subOrder(2, '2031-03-11', [line(1, 'A', 1, 2.5), line(5, 'B', 1, 10)]),
    subOrder(1, '2031-03-04', line(1, 'A', 2, 2.5)),
    { '@rel': 'signature', by: 'Noël' },
  ],
  ...changes,
});
