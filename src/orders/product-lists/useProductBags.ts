import { useOwnLists } from '../../controls/private-lists/useOwnLists';
import { fetchPrivateProductBags } from './productBagRequests';

/** The user's own lists of products. */
export const useProductBags = () => useOwnLists('productBagList', fetchPrivateProductBags);
