import type { ProductRecord } from '../../../core/records/product';
import { toDate } from '../../../core/values/dates';
import { moveArrayItem } from '../../../core/values/objects';
import { isDateInRange } from '../../../core/values/validity';
import type { CollectionProductRecord, CollectionRecord } from '../collectionRecords';

type Line = CollectionProductRecord;

export const indexOfProduct = (lines: readonly Line[], code: string) =>
  lines.findIndex((line) => line['prd-code'] === code);

/** The new `order` of every line whose number changes when one is moved; all count from 0 afterwards. */
export function ordersAfterMove(lines: readonly Line[], from: number, to: number): Record<string, { order: number }> {
  const renumbered = moveArrayItem([...lines], from, to).flatMap((line, order) =>
    line.order === order ? [] : [[line['prd-code'], { order }]],
  );
  return Object.fromEntries(renumbered);
}

/** The text key of the reason why a product does not belong in the check; undefined when it does. */
export function reasonAgainst(product: ProductRecord, collection: CollectionRecord): string | undefined {
  if (product['brd-uid'] !== collection['brd-uid']) return 'not-same-branch-prd-scan';
  const isInPeriod = isDateInRange(
    toDate(collection.date),
    product['cln-start-date'],
    product['cln-end-date'],
    true,
    true,
  );
  return isInPeriod ? undefined : 'not-in-period-prd-scan';
}

/**
 * The line of a product that was found on the shelf: present, with one facing, at the end. The server fills in the
 * rest.
 */
export const newLine = (code: string, collection: CollectionRecord, lines: readonly Line[]): Line => ({
  '@rel': 'collection-product',
  '@href': `/collection/${collection['id-resource']}/product/${code}`,
  id: `product,${code}`,
  'id-resource': code,
  'dtb-id': collection['dtb-id'],
  uid: collection.uid,
  'prd-code': code,
  order: Math.max(0, ...lines.map((line) => line.order ?? 0)) + 1,
  value1: 1,
  value3: 1,
});
