import type { ProductRecord } from '../../core/records/product';
import { isOutsideValidityAt, isUnavailableAt } from '../../core/values/validity';

export interface Availability {
  /** Out of stock. */
  isUnavailable: boolean;
  /** Before or after its marketing period. */
  isOutsideValidity: boolean;
  /** Key of the text over its picture, which is greyed as long as there is one. */
  label?: 'sold-out' | 'not-marketed';
}

/**
 * Whether a product can be had. `canOrder` is the `can-order` of the product or of its case; `time` is now, or the
 * local midnight of a delivery day. A product is on the market through the whole of its last day.
 */
export function availabilityOf(
  product: Partial<ProductRecord> | null | undefined,
  canOrder: boolean | undefined,
  time: Date | number = Date.now(),
): Availability {
  const isUnavailable = isUnavailableAt(product, time);
  const isOutsideValidity = isOutsideValidityAt(product, new Date(time).setHours(0, 0, 0, 0));
  const label = !canOrder || isOutsideValidity ? 'not-marketed' : isUnavailable ? 'sold-out' : undefined;
  return { isUnavailable, isOutsideValidity, label };
}
