import { useEffect, useRef, useState } from 'react';
import type { ListResult } from '../../core/lists/recordLists';
import { useRecordList } from '../../core/lists/useRecordList';
import type { CustomerRecord } from '../../core/records/customer';
import { fetchVisitedCustomers } from './visitedCustomers';

/** The customers opened last on this device. Read when they are first shown. */
export function useVisitedCustomers(isShown: boolean) {
  const { list, loaded, failure, load, restore } = useRecordList(fetchVisitedCustomers, undefined, 'customerList');
  const [isWanted, setIsWanted] = useState(isShown);
  if (isShown && !isWanted) setIsWanted(true);

  const firstLoad = useRef(load);
  useEffect(() => {
    if (isWanted) void firstLoad.current();
  }, [isWanted]);

  const customers = list.resource;
  return {
    customers,
    isLoading: !loaded && !failure && customers.length === 0,
    failure,
    load,
    list,
    restore: (saved: ListResult<CustomerRecord>) => restore({ list: saved, page: 0, filter: undefined }),
  };
}
