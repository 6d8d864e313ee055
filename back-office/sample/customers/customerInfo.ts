/*
 * Gives every customer who is not a prospect his ten figures and a recording consent date, which
 * four in ten or so lack. The figures are the values from `sampleScores`, so they agree with the
 * scores calculated there for the same scale.
 */
import type { Fields, ServerRecord } from '../../records';
import { day } from '../days';
import { randomFrom } from '../random';
import { sampleScores } from './scores';

function figures(customer: ServerRecord, scale: number): Fields {
  const parts = sampleScores(customer, scale)?.scores_part;
  // The parts become `n1` to `n10` by their order. A part that is missing, or a customer without
  // scores, gives null, so the ten keys are always present.
  return Object.fromEntries(Array.from({ length: 10 }, (_, index) => [`n${index + 1}`, parts?.[index]?.value ?? null]));
}

/** The ten perfect-store figures, and the day on which the customer agreed to be recorded. */
export function sampleCustomerInfo(customers: readonly ServerRecord[], scale: number): Fields[] {
  const random = randomFrom(31);
  return customers
    .filter((customer) => customer['is-customer'] === 1 && customer.prospect === 0)
    .map((customer) => ({
      'cmr-uid': customer['cmr-uid'],
      'd1-date': random.percent(60) ? day(-random.between(10, 900)) : null,
      ...figures(customer, scale),
    }));
}
