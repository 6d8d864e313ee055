import { useEffect, useState } from 'react';
import type { CustomerRecord } from '../../core/records/customer';
import { logError } from '../../core/server/envelope';
import { fetchVisitedCustomers } from './visitedCustomers';

/** The customers last opened on this device, read when they are first shown. */
export function useVisitedCustomers(isShown: boolean) {
  const [customers, setCustomers] = useState<CustomerRecord[]>();
  const [isWanted, setIsWanted] = useState(isShown);
  if (isShown && !isWanted) setIsWanted(true);

  useEffect(() => {
    if (!isWanted) return;
    fetchVisitedCustomers().then(setCustomers, (failure) => {
      logError(failure);
      setCustomers((known) => known ?? []);
    });
  }, [isWanted]);

  return { customers, restore: setCustomers };
}
