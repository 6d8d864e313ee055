import { useEffect, useRef } from 'react';
import { asList, emptyList } from '../../core/lists/recordLists';
import { useRecordList } from '../../core/lists/useRecordList';
import { appStore } from '../../core/store/appStore';
import type { ProductBagRecord } from './productBagRecord';
import { fetchPrivateProductBags } from './productBagRequests';

/** The lists that were last on display, and the sign-in that they belong to. */
let productBagCache: { token: string | null; lists: ProductBagRecord[] } | undefined;

const currentToken = () => appStore.getState().auth.token;

const getCachedProductBags = () => (productBagCache?.token === currentToken() ? productBagCache.lists : undefined);

const fetchAll = async () => asList(await fetchPrivateProductBags());

/** The user's product lists. Those that he saw last show at once, while they are read again. */
export function useProductBags() {
  const { list, load, failure } = useRecordList(fetchAll, undefined, 'productBagList');
  const known = list === emptyList ? getCachedProductBags() : list.resource;

  const firstLoad = useRef(load);
  useEffect(() => void firstLoad.current(), []);
  useEffect(() => {
    if (list !== emptyList) productBagCache = { token: currentToken(), lists: list.resource };
  }, [list]);

  return { bags: known ?? [], isLoading: !known && !failure, failure, load };
}
