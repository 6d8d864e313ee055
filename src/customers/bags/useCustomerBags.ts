import { useOwnLists } from '../../controls/private-lists/useOwnLists';
import { fetchPrivateCustomerBags } from './customerBagRequests';

/** Reads the user's own customer lists. With `isAskedAtOnce` false, only when `load` is called. */
export const useCustomerBags = (isAskedAtOnce = true) =>
  useOwnLists('customerBagList', fetchPrivateCustomerBags, isAskedAtOnce);

export type CustomerBags = ReturnType<typeof useCustomerBags>;
