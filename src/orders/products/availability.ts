import type { ProductRecord } from '../../core/records/product';
import { isOutsideValidityAt, isUnavailableAt } from '../../core/values/validity';

export interface Availability {
  /** True also for a product that may be ordered although it is out of stock. */
  isInStock: boolean;
  isOrderable: boolean;
  /** The text key that shows over the product's picture, which is greyed as long as there is one. */
  label?: 'sold-out' | 'not-marketed';
}

/**
 * Whether a product is in stock and on the market. `canOrder` is the `can-order` of the product or of its case; `time`
 * is now, or the local midnight of a delivery day. A product is on the market through the whole of its last day.
 * `allowsShortage` is the installation's `canOrderShortageProducts`.
 */
export function availabilityOf(
  product: Partial<ProductRecord> | null | undefined,
  canOrder: boolean | undefined,
  time: Date | number = Date.now(),
  allowsShortage = false,
): Availability {
  const isUnavailable = isUnavailableAt(product, time);
  const isOutsideValidity = isOutsideValidityAt(product, new Date(time).setHours(0, 0, 0, 0));
  const label = !canOrder || isOutsideValidity ? 'not-marketed' : isUnavailable ? 'sold-out' : undefined;
  const isInStock = allowsShortage || !isUnavailable;
  return { isInStock, isOrderable: isInStock && label !== 'not-marketed', label };
}
