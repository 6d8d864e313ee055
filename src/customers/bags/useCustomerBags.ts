import { useEffect, useState } from 'react';
import { useShortPages } from '../../controls/private-lists/useShortPages';
import { asList } from '../../core/lists/recordLists';
import { useRecordList } from '../../core/lists/useRecordList';
import { fetchPrivateCustomerBags } from './customerBagRequests';

const fetchAll = async () => asList(await fetchPrivateCustomerBags());

/** The user's own lists of customers, with pages to show them in. Nothing is asked before `load`. */
export function useCustomerBags() {
  const { list, failure, loaded, ...lists } = useRecordList(fetchAll, undefined, 'customerBagList');
  // The same function at each drawing: every card of a list of customers holds it.
  const [load] = useState(() => lists.load);
  return {
    bags: list.resource,
    isLoading: !loaded && !failure,
    failure,
    load,
    ...useShortPages(list.resource),
  };
}

/** The same, read at once. */
export function useLoadedCustomerBags() {
  const lists = useCustomerBags();
  const { load } = lists;
  useEffect(() => void load(), [load]);
  return lists;
}
