import { useCallback, useEffect, useState } from 'react';
import { logError } from '../../core/server/envelope';
import type { CustomerBagRecord } from './customerBagRecord';
import { fetchPrivateCustomerBags } from './customerBagRequests';

/** The user's own lists of customers, and a way to read them again after a change. */
export function usePrivateBags() {
  const [bags, setBags] = useState<CustomerBagRecord[]>([]);
  const [isLoading, setIsLoading] = useState(true);

  const reload = useCallback(async () => {
    try {
      setBags(await fetchPrivateCustomerBags());
    } catch (failure) {
      console.error('Error fetching data:');
      logError(failure);
    }
    setIsLoading(false);
  }, []);

  useEffect(() => {
    void reload();
  }, [reload]);

  return { bags, isLoading, reload };
}
