import type { CustomerRecord, RetailerRecord } from '../../../core/records/customer';
import { findByRel } from '../../../core/server/envelope';

/** The address of a customer's report. Placeholders stay in it when their value is unknown. */
export function reviewAddress(template: string, customer: CustomerRecord): string {
  const chain = findByRel<RetailerRecord>(customer, 'cmr-chain')?.['cmrch-name'];
  return fill(fill(template, '{@CMRCH_NAME}', chain), '{@CMR_CODE}', customer.code);
}

const fill = (address: string, placeholder: string, value?: string) =>
  value ? address.replace(placeholder, () => encodeURIComponent(value)) : address;
