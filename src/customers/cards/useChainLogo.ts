import { useMemo } from 'react';
import { chainLogoUrl } from '../../core/customers/customerDisplay';
import type { CustomerRecord } from '../../core/records/customer';
import { appStore } from '../../core/store/appStore';

/** The logo's address; empty without a chain. A renewed token must not load the logos of a whole list again. */
export const useChainLogo = (customer?: CustomerRecord) =>
  useMemo(() => (customer ? chainLogoUrl(customer, appStore.getState().auth.token) : ''), [customer]);
