import { useEffect, useRef, useState } from 'react';
import { useRecordList } from '../../core/lists/useRecordList';
import { fetchVisitedCustomers } from './visitedCustomers';

/** The customers last opened on this device, read when they are first shown. */
export function useVisitedCustomers(isShown: boolean) {
  const { list, loaded, failure, load, saved, restore } = useRecordList(fetchVisitedCustomers, undefined);
  const [isWanted, setIsWanted] = useState(isShown);
  if (isShown && !isWanted) setIsWanted(true);

  const firstLoad = useRef(load);
  useEffect(() => {
    if (isWanted) void firstLoad.current();
  }, [isWanted]);

  const customers = list.resource;
  return { customers, isLoading: !loaded && !failure && customers.length === 0, failure, load, saved, restore };
}
