import type { UnknownAction } from '@reduxjs/toolkit';
import type { ProductCaseRecord } from '../../../core/records/product';
import { appStore } from '../../../core/store/appStore';
import { lineQuantity, quantityFields } from '../../editing/orderAmounts';
import {
  addSubOrderLine,
  deleteSubOrderLine,
  editQtySubOrderLine,
  editSubOrderLine,
  type NewSubOrderLine,
} from '../../editing/orderSlice';
import type { SubOrderLineEntry } from '../../editing/orderState';
import { linePrice, productOfCase } from '../../products/productCases';
import { canChangeLines } from './entryState';
import type { OrderEntry } from './OrderEntry';

/** One product case in one delivery: with its line, or with the case that a new line is made from. */
export interface LinePlace {
  subOrderId: string;
  line?: SubOrderLineEntry;
  prdCase?: ProductCaseRecord;
}

type Changed = 'quantity' | 'discount';

/** The key in `unpriced` under which a change waits for the next pricing. */
export const markOf = ({ subOrderId, line, prdCase }: LinePlace, changed: Changed) =>
  `${subOrderId} ${(line ?? prdCase)?.['prdcs-code']} ${changed}`;

function changeLine(entry: OrderEntry, place: LinePlace, changed: Changed, action: UnknownAction) {
  if (!canChangeLines(entry.state) || !entry.change(action)) return;
  const { triggerColorBG, unpriced } = entry.state;
  entry.set({
    needComputePrice: true,
    triggerColorBG: !triggerColorBG,
    unpriced: { ...unpriced, [markOf(place, changed)]: true },
  });
}

function newLine(entry: OrderEntry, subOrderId: string, prdCase: ProductCaseRecord, quantity: number, freeQty: number) {
  const unitPrice = linePrice(prdCase, appStore.getState().user.config.order.priceMode);
  const codes = {
    'prd-code': prdCase['prd-code'] || productOfCase(prdCase)?.['prd-code'] || '',
    'prdcs-code': prdCase['prdcs-code'] || prdCase['prd-code'] || '',
  };
  return {
    '@rel': 'order-line',
    'id-order': entry.idOrder,
    'id-sub-order': subOrderId,
    ...codes,
    ...quantityFields(quantity, unitPrice, entry.order.isReturn),
    'free-qty': 0,
    'free2-qty': 0,
    'free3-qty': freeQty,
    'std-price': unitPrice,
    sku: {
      '@rel': 'sku',
      'id-resource': prdCase['id-resource'],
      ...codes,
      name: prdCase.name,
      'case-count': prdCase['case-count'],
      price: prdCase.price,
      'can-order': prdCase['can-order'],
      layers: prdCase.layers,
      'cip-code': prdCase['cip-code'],
      'ean-code': prdCase['ean-code'],
      'preorder-min-qty': prdCase['preorder-min-qty'],
      'alcohol-percent': prdCase['alcohol-percent'],
      'mnf-name': prdCase['mnf-name'],
      'tmk-name': prdCase['tmk-name'],
    },
  } satisfies NewSubOrderLine;
}

/** Deletes the whole line, with its free cases. */
export function deleteOrderLine(entry: OrderEntry, place: LinePlace): void {
  if (place.line) changeLine(entry, place, 'quantity', deleteSubOrderLine(place.line['id-sub-order-line']));
}

/**
 * Sets the quantity of a product case, which may have no line yet. 0 deletes the line, unless `freeQty` names manual
 * free cases that it stays for.
 */
export function changeProductQty(entry: OrderEntry, place: LinePlace, quantity: number, freeQty = 0): void {
  const { line, prdCase, subOrderId } = place;
  if (quantity <= 0 && freeQty <= 0) deleteOrderLine(entry, place);
  else if (line) {
    changeLine(entry, place, 'quantity', editQtySubOrderLine({ id: line['id-sub-order-line'], newQty: quantity }));
  } else if (prdCase) {
    changeLine(entry, place, 'quantity', addSubOrderLine(newLine(entry, subOrderId, prdCase, quantity, freeQty)));
  }
}

export interface ManualValues {
  'free3-qty': number;
  'discount3-percent': number;
}

function updateOrderLineHandler(entry: OrderEntry, place: LinePlace, values: ManualValues): void {
  if (place.line) changeLine(entry, place, 'discount', editSubOrderLine({ ...place.line, ...values }));
}

/**
 * Saves the free cases and the discount that the user typed. Free cases alone make a line; a line without any case is
 * deleted, unless `keepsEmpty`.
 */
export function saveFreeValues(entry: OrderEntry, place: LinePlace, values: ManualValues, keepsEmpty = false): void {
  const { line } = place;
  const isEmpty = values['free3-qty'] === 0 && lineQuantity(line, entry.order.isReturn) === 0;
  if (!line || (isEmpty && !keepsEmpty)) changeProductQty(entry, place, 0, values['free3-qty']);
  else updateOrderLineHandler(entry, place, values);
}
