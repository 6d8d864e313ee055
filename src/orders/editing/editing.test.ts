import type { UnknownAction } from '@reduxjs/toolkit';
import { beforeEach, expect, test } from 'vitest';
import { answerRequests, record } from '../../../tests/support/unit/answerRequests';
import { sampleOrder } from '../../../tests/support/unit/sampleOrder';
import { appStore } from '../../core/store/appStore';
import { denormaliseOrder } from './denormaliseOrder';
import { normaliseOrder } from './normaliseOrder';
import { lineTotalQty, orderLineDiscount, quantityFields } from './orderAmounts';
import {
  addSubOrder,
  addSubOrderLine,
  deleteSubOrder,
  deleteSubOrderLine,
  editQtySubOrderLine,
  selectOrderState,
  setOrderState,
  setOrderValue,
  sortSubOrders,
} from './orderSlice';
import { newSubOrder } from './orderState';

let requests: string[];
beforeEach(() => {
  requests = answerRequests({ 'product/A?': record({ 'can-order': true }) });
});

function after(...actions: UnknownAction[]) {
  for (const action of actions) appStore.dispatch(action);
  return selectOrderState(appStore.getState());
}

const opened = async (order = sampleOrder(), isReturn = false) =>
  after(setOrderState(await normaliseOrder(order, false, isReturn)));

const addition = (subOrderId: string, code: string, quantity: number, unitPrice: number) =>
  addSubOrderLine({
    '@rel': 'order-line',
    'id-order': '1,7',
    'id-sub-order': subOrderId,
    'prdcs-code': code,
    'std-price': unitPrice,
    ...quantityFields(quantity, unitPrice, false),
  });

test.each([
  [false, ['1,7,2', '1,7,1']],
  [true, ['1,7,0', '1,7,2', '1,7,1']],
])('the order itself counts as a delivery only with useOnlySubOrder0 (%s gives %j)', async (useOnlySubOrder0, keys) => {
  const { orders, subOrderLines } = await normaliseOrder(sampleOrder(), useOnlySubOrder0);
  expect(orders['1,7']?.['sub-order']).toEqual(keys);
  expect(subOrderLines['1,7,2,5']).toMatchObject({ 'id-order-line': '1,7,5', sku: { 'prdcs-code': 'BC' } });
});

test('a product that cannot be read keeps what was known of it, and is not asked for twice', async () => {
  const { productDict } = await normaliseOrder(sampleOrder(), false);
  expect(productDict).toEqual({ A: { 'can-order': true } });
  await normaliseOrder(sampleOrder(), false, false, productDict);
  expect(requests).toHaveLength(2);

  const former = { A: { 'can-order': false }, B: { closed: true } };
  const again = await normaliseOrder(sampleOrder(), false, false, former, true);
  expect(again.productDict).toEqual({ A: { 'can-order': true }, B: { closed: true } });
});

test('the posted order holds every change and all else that was loaded, without any key of the app', async () => {
  const loaded = { ...sampleOrder(), 'info-a9': 'unknown to the app' };
  const { subOrders } = await opened(loaded);
  const state = after(
    ...Object.values(subOrders).map((subOrder) => deleteSubOrder(subOrder)),
    addSubOrder(newSubOrder('2031-04-01', '2031-03-01', '1,7')),
    addition('1,7,-1', 'CC', 3, 0.125),
    setOrderValue({ id: '1,7', accessor: 'note', value: 'Par la cour' }),
  );
  const line = { '@rel': 'order-line', 'orfln-id': 1, 'prdcs-code': 'CC', 'std-price': 0.125 };
  const amounts = { 'ordered-qty': 3, 'returned-qty': 0, price: 0.38, 'total-ht-price': 0.38 };
  expect(denormaliseOrder(loaded, state)).toEqual({
    ...loaded,
    note: 'Par la cour',
    price: 0.38,
    resource: [
      { '@rel': 'signature', by: 'Noël' },
      {
        '@rel': 'sub-order',
        'dtb-id': 1,
        'orf-uid': 7,
        'orf-id': null,
        status: 0,
        date: '2031-03-01',
        'delivery-date': '2031-04-01',
        price: 0.38,
        'cmr-delivered-uid': 12,
        resource: [{ ...line, ...amounts }],
      },
      { ...line, ...amounts, 'free-qty': 0, 'free2-qty': 0, 'free3-qty': 0 },
      { '@rel': 'customer', 'cmr-uid': 12, name: 'Halles' },
      ...[null, null, null, null, null],
    ],
  });
});

test('order line, delivery and total follow every change of a line, less the discount of the order', async () => {
  await opened(sampleOrder({ 'discount-percent': -50 }));
  let state = after(addition('1,7,1', 'BC', 2, 10), addition('1,7,1', 'CC', 1, 4));
  expect(state.subOrders['1,7,1']).toMatchObject({ 'order-line': ['1,7,1,1', '1,7,1,5', '1,7,1,6'], price: 14.5 });
  expect(state.orderLines['1,7,5']).toMatchObject({ 'ordered-qty': 3, 'total-ht-price': 30 });

  state = after(editQtySubOrderLine({ id: '1,7,2,1', newQty: 6 }), deleteSubOrderLine('1,7,1,6'));
  expect(state.orders['1,7']).toMatchObject({ 'order-line': ['1,7,1', '1,7,5'], price: 25 });
  expect(after(deleteSubOrderLine('1,7,2,5')).orderLines['1,7,5']?.['ordered-qty']).toBe(2);
});

test('a return counts its cases as returned', async () => {
  await opened(sampleOrder(), true);
  const { subOrderLines } = after(editQtySubOrderLine({ id: '1,7,1,1', newQty: 3 }));
  expect(subOrderLines['1,7,1,1']).toMatchObject({ 'ordered-qty': 0, 'returned-qty': 3, 'total-ht-price': 7.5 });
});

test('new deliveries get negative numbers, and all deliveries are sorted by their days', async () => {
  await opened();
  const added = ['2031-03-11', '2031-02-28'].map((day) => addSubOrder(newSubOrder(day, '2031-03-01', '1,7')));
  const { orders } = after(...added, sortSubOrders('1,7'));
  expect(orders['1,7']?.['sub-order']).toEqual(['1,7,-2', '1,7,1', '1,7,2', '1,7,-1']);
});

test('a line shows its discount, and counts manual free cases only when their number is whole', () => {
  const line = { 'ordered-qty': 10, 'std-price': 2, price: 20, 'total-ht-price': 18, 'free2-qty': 1 };
  const given = { ...line, 'total-ht-price': 0 };
  const none = { discount: '0', discountPercent: '0%' };
  expect(orderLineDiscount(line)).toEqual({ discount: '2', discountPercent: '10 %' });
  expect(orderLineDiscount(given)).toEqual({ discount: '20', discountPercent: '100 %' });
  expect(orderLineDiscount({ ...given, price: 0 })).toEqual(none);
  expect(orderLineDiscount({ ...line, 'ordered-qty': 0 })).toEqual(none);
  expect([2, 2.5].map((manual) => lineTotalQty({ ...line, 'free3-qty': manual }))).toEqual([13, 11]);
});
