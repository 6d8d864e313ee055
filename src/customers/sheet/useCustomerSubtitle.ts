import { customerClassificationLabel, customerCode } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';

/** A customer's code and type, such as "C1042 - Supermarché", as far as they are known. */
export function useCustomerSubtitle(customer: CustomerRecord | undefined): string {
  const config = useAppSelector((state) => state.user.config);
  if (!customer) return '';
  return [customerCode(config, customer), customerClassificationLabel(config, customer)].filter(Boolean).join(' - ');
}
