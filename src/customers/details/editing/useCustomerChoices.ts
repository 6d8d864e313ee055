import { useEffect, useState } from 'react';
import { fetchCustomerTypeOptions, fetchRetailerOptions } from '../../../core/customers/customers';
import type { CustomerRecord } from '../../../core/records/customer';
import { logError } from '../../../core/server/envelope';
import { detailFields } from '../detailFields';
import type { ChainOption, TypeOption } from './saveCustomerDetails';

/**
 * Reads the types and chains that a customer can have. His own are always among them, even before the lists are read.
 */
export function useCustomerChoices(customer: CustomerRecord, isNeeded: boolean) {
  const [types, setTypes] = useState<TypeOption[]>([]);
  const [chains, setChains] = useState<ChainOption[]>([]);
  useEffect(() => {
    if (!isNeeded) return;
    fetchCustomerTypeOptions().then(setTypes, logError);
    fetchRetailerOptions().then(setChains, logError);
  }, [isNeeded]);

  const { 'cmrtp-uid': type, 'cmrch-uid': chain } = customer;
  const ownType = { label: detailFields.type.text(customer) ?? '', value: type ?? 0 };
  const ownChain = { label: detailFields.banner.text(customer) ?? '', 'cmrch-uid': chain ?? 0 };
  return {
    types: !type || types.some(({ value }) => value === type) ? types : [ownType, ...types],
    chains: !chain || chains.some((known) => known['cmrch-uid'] === chain) ? chains : [ownChain, ...chains],
  };
}
