import { useMemo } from 'react';
import { fetchCustomer } from '../../core/customers/customers';
import { useRead } from '../../core/reading/useRead';
import { type CustomerRecord, type CustomerShelfRecord, isOnShelf } from '../../core/records/customer';
import { childrenByRel, toArray } from '../../core/server/envelope';
import { useSelectedShelfUid } from '../../core/store/selectedShelf';
import type { ContactRecord } from './contactRecord';

/** Reads the customers for whom the contact works on the selected shelf, without deleted ones. */
export function useContactCustomers(contact: ContactRecord, isWanted = true): CustomerRecord[] {
  const slfUid = useSelectedShelfUid();
  const uids = toArray(contact['cmr-shelf'])
    .filter((link) => isOnShelf(link, slfUid))
    .flatMap((link) => link['cmr-uid'] || []);
  const question = isWanted && uids.length > 0 && `${slfUid}: ${uids.join()}`;
  const customers = useRead(question, () => Promise.all(uids.map((uid) => fetchCustomer(uid)))).answer;
  return useMemo(() => customers?.filter((customer) => isActive(customer, slfUid)) ?? [], [customers, slfUid]);
}

function isActive(customer: CustomerRecord | undefined, slfUid: number | undefined): customer is CustomerRecord {
  if (!customer || customer.deleted) return false;
  const links = childrenByRel<CustomerShelfRecord>(customer, 'cmr-shelf');
  return !links.some((link) => isOnShelf(link, slfUid) && link.deleted);
}
