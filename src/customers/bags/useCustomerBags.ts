import { useRecordList } from '../../core/lists/useRecordList';
import { fetchPrivateCustomerBags } from './customerBagRequests';
import { useShortPages } from './useShortPages';

async function fetchAll() {
  const resource = await fetchPrivateCustomerBags();
  return { resource, xTotalCount: resource.length };
}

/** All lists of the user, shown page by page. Nothing is asked before `load`. */
export function useCustomerBags() {
  const lists = useRecordList(fetchAll, undefined);
  const { list, failure, loaded, load, changeList } = lists;
  return {
    bags: list.resource,
    isLoading: !loaded && !failure,
    failure,
    load,
    changeList,
    ...useShortPages(list.resource),
  };
}
