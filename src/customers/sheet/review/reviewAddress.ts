import type { CustomerRecord, RetailerRecord } from '../../../core/records/customer';
import { findByRel } from '../../../core/server/envelope';

/** Where the reporting service shows this customer. What is not known of him stays a placeholder. */
export function reviewAddress(template: string, customer: CustomerRecord): string {
  const chain = findByRel<RetailerRecord>(customer, 'cmr-chain')?.['cmrch-name'];
  return fill(fill(template, '{@CMRCH_NAME}', chain), '{@CMR_CODE}', customer.code);
}

const fill = (address: string, placeholder: string, value?: string) =>
  value ? address.replace(placeholder, () => encodeURIComponent(value)) : address;
