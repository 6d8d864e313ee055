import { useEffect, useState } from 'react';
import { fetchCustomerTypeOptions, fetchRetailerOptions } from '../../core/customers/customers';
import { logError } from '../../core/server/envelope';
import type { ChainOption, TypeOption } from './saveCustomerDetails';

/** The types and chains that a customer can have. Each list stays empty until it has come. */
export function useCustomerChoices(isNeeded: boolean) {
  const [types, setTypes] = useState<TypeOption[]>([]);
  const [chains, setChains] = useState<ChainOption[]>([]);
  useEffect(() => {
    if (!isNeeded) return;
    fetchCustomerTypeOptions().then(setTypes, logError);
    fetchRetailerOptions().then(setChains, logError);
  }, [isNeeded]);
  return { types, chains };
}
