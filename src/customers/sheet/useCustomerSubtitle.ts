import { customerClassificationLabel, customerCode } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';

/** "C1042 - Supermarché", or what is known of it. */
export function useCustomerSubtitle(customer: CustomerRecord | undefined): string {
  const config = useAppSelector((state) => state.user.config);
  if (!customer) return '';
  return [customerCode(config, customer), customerClassificationLabel(config, customer)].filter(Boolean).join(' - ');
}
