import { useOwnLists } from '../../controls/private-lists/useOwnLists';
import { fetchPrivateCustomerBags } from './customerBagRequests';

/** The user's own lists of customers. */
export const useCustomerBags = (isAskedAtOnce = true) =>
  useOwnLists('customerBagList', fetchPrivateCustomerBags, isAskedAtOnce);

export type CustomerBags = ReturnType<typeof useCustomerBags>;
