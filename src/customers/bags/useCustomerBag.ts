import { useMemo, useRef, useState } from 'react';
import type { CustomerRecord } from '../../core/records/customer';
import type { CustomerBagRecord } from './customerBagRecord';
import { addCustomerToBag, customersOfBag, fetchCustomerBag, removeCustomerFromBag } from './customerBagRequests';

/** One list with its customers. */
export function useCustomerBag(id: string) {
  const [bag, setBag] = useState<CustomerBagRecord>();
  const [failure, setFailure] = useState<Error>();
  const newest = useRef<Promise<CustomerBagRecord | undefined>>(Promise.resolve(undefined));

  const load = async () => {
    setFailure(undefined);
    try {
      const loaded = await fetchCustomerBag(id);
      newest.current = Promise.resolve(loaded);
      setBag(loaded);
    } catch (reason) {
      setFailure(reason as Error);
      throw reason;
    }
  };

  /** A change sends all customers of the list, so each one waits for the answer to the one before. */
  async function change(task: (bag: CustomerBagRecord) => Promise<CustomerBagRecord>) {
    const before = newest.current;
    const after = before.then((current) => current && task(current));
    newest.current = after.catch(() => before);
    setBag(await after);
  }

  return {
    bag,
    customers: useMemo(() => customersOfBag(bag), [bag]),
    failure,
    load,
    add: (customer: CustomerRecord) => change((current) => addCustomerToBag(current, customer, true)),
    remove: (cmrUid: number) => change((current) => removeCustomerFromBag(current, cmrUid)),
  };
}
