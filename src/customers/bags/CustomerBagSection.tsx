import { useEffect, useRef } from 'react';
import { CustomerBagBanner } from './CustomerBagBanner';
import { CustomerBagListPanel } from './CustomerBagListPanel';
import { useCustomerBags } from './useCustomerBags';

/** The user's customer lists within his account. */
export function CustomerBagSection() {
  const lists = useCustomerBags();
  const load = useRef(lists.load);
  useEffect(() => {
    void load.current();
  }, []);
  return (
    <>
      <CustomerBagBanner />
      <CustomerBagListPanel lists={lists} />
    </>
  );
}
