import type { OrderRecord } from '../../../orders/editing/orderRecord';

type NumberedOrder = Pick<OrderRecord, 'final-code' | 'dtb-id' | 'orf-uid'>;

/** How a claim names its order: by its final code, or while it has none by database and number in 15 digits. */
export const orderReference = (order: NumberedOrder) =>
  order['final-code'] || `${String(order['dtb-id']).padStart(6, '0')}${String(order['orf-uid']).padStart(9, '0')}`;

/** The order's `id-resource`, from a reference of 15 digits; undefined for any other reference. */
export function orderIdOfReference(reference: string): string | undefined {
  const [, database, number] = /^(\d{6})(\d{9})$/.exec(reference) ?? [];
  return database && `${Number(database)},${Number(number)}`;
}
