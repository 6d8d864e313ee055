import { useEffect, useState } from 'react';
import { fetchCustomer } from '../../core/customers/customers';
import type { CustomerRecord, CustomerShelfRecord } from '../../core/records/customer';
import { childrenByRel, toArray } from '../../core/server/envelope';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import type { ContactRecord } from './contactRecord';

const noCustomers: CustomerRecord[] = [];

/** The customers for whom the contact works on the selected shelf, without those who left. */
export function useContactCustomers(contact: ContactRecord, isWanted = true): CustomerRecord[] {
  const slfUid = useSelectedShelfUid();
  const [found, setFound] = useState<{ wanted: string; customers: CustomerRecord[] }>();
  const uids = toArray(contact['cmr-shelf'])
    .filter((link) => link['slf-uid'] === slfUid && link['cmr-uid'])
    .map((link) => link['cmr-uid']);
  const wanted = isWanted ? uids.join() : '';

  useEffect(() => {
    if (!wanted) return;
    let isCurrent = true;
    const isActive = (customer: CustomerRecord | undefined): customer is CustomerRecord =>
      customer !== undefined &&
      !customer.deleted &&
      !childrenByRel<CustomerShelfRecord>(customer, 'cmr-shelf').some(
        (link) => link['slf-uid'] === slfUid && link.deleted,
      );
    void Promise.all(wanted.split(',').map((uid) => fetchCustomer(uid))).then((customers) => {
      if (isCurrent) setFound({ wanted, customers: customers.filter(isActive) });
    });
    return () => {
      isCurrent = false;
    };
  }, [wanted, slfUid]);

  return wanted && found?.wanted === wanted ? found.customers : noCustomers;
}
