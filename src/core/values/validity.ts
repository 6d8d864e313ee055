import { toDate } from './dates';

type Bound = string | null | undefined;
type Time = number | Date;

/** Whether a time lies between two bounds. A missing one does not limit; without any, the result is `whenOpen`. */
export function isDateInRange(time: Time, start: Bound, end: Bound, whenOpen = false, inclusive = false): boolean {
  if (!start && !end) return whenOpen;
  const sinceStart = start ? +time - +toDate(start) : Number.POSITIVE_INFINITY;
  const untilEnd = end ? +toDate(end) - +time : Number.POSITIVE_INFINITY;
  return inclusive ? sinceStart >= 0 && untilEnd >= 0 : sinceStart > 0 && untilEnd > 0;
}

interface Available {
  'unavailability-start-date'?: Bound;
  'unavailability-end-date'?: Bound;
}

/** Whether the product is out of stock at that time. */
export const isUnavailableAt = (product: Available | null | undefined, time: Time) =>
  !!product && isDateInRange(time, product['unavailability-start-date'], product['unavailability-end-date']);

interface Marketed {
  'start-date'?: Bound;
  'end-date'?: Bound;
}

/** Whether the product is off the market at that time. */
export const isOutsideValidityAt = (product: Marketed | null | undefined, time: Time) =>
  !!product && !isDateInRange(time, product['start-date'], product['end-date'], true, true);
