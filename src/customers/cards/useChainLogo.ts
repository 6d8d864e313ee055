import { useMemo } from 'react';
import { chainLogoUrl } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { appStore } from '../../core/store/appStore';

/**
 * The URL of a customer's chain logo; empty without a chain. Does not change with a renewed token, so that a list need
 * not load all its logos again.
 */
export const useChainLogo = (customer?: CustomerRecord) =>
  useMemo(() => (customer ? chainLogoUrl(customer, appStore.getState().auth.token) : ''), [customer]);
