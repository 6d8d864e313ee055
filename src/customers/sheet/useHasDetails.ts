import type { CustomerRecord } from '../../core/records/customer';
import { useAppSelector } from '../../core/store/appStore';

/** Whether this installation has a form with the details of such a customer. */
export function useHasDetails(customer: CustomerRecord | undefined): boolean {
  const form = useAppSelector((state) => state.user.config.customer.customerDetailForm);
  return Boolean(customer && (customer.prospect || form));
}
