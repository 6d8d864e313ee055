import { useState } from 'react';
import { useRead } from '../../core/reading/useRead';
import { appStorage } from '../connection/appStorage';
import { isSameSearch, usePaging } from '../layout/usePaging';
import { briselActions, useBriselDispatch, useBriselSelector } from '../store/briselStore';
import type { CustomerFilter } from '../store/editorState';
import {
  selectCurrentShelf,
  selectCustomerSearchPageNumber,
  selectCustomerSearchParams,
  selectCustomerSearchSort,
} from '../store/selectors';
import { fetchCustomers, fetchVisitedCustomers } from './customerSearchRequests';

type CustomerTab = 'customers' | 'lastConsulted';

export type CustomerSearchState = ReturnType<typeof useCustomerSearch>;

/** Keeps filter, sort and page in the store: search screen and picker share them, and the user finds them again. */
export function useCustomerSearch() {
  const dispatch = useBriselDispatch();
  const filter = useBriselSelector(selectCustomerSearchParams);
  const page = useBriselSelector(selectCustomerSearchPageNumber);
  const sort = useBriselSelector(selectCustomerSearchSort);
  const slfUid = useBriselSelector(selectCurrentShelf)?.['slf-uid'];
  const [tab, setTab] = useState<CustomerTab>('customers');

  const search = { filter, page, sort, slfUid };
  const found = useRead(JSON.stringify(search), () => fetchCustomers(search));
  const visited = useRead('visited', fetchVisitedCustomers);
  const setPage = (chosen: number) => void dispatch(briselActions.setCustomerSearchPageNumber(chosen));
  const { isBeyondLast, pagination } = usePaging(found.answer, page, setPage);

  return {
    tab,
    filter,
    sort,
    pagination,
    /** The customers of the selected tab; `answer` is undefined while they load. */
    customers: tab === 'customers' ? { ...found, answer: isBeyondLast ? undefined : found.answer?.resource } : visited,
    chooseTab(chosen: CustomerTab) {
      setTab(chosen);
      if (chosen === 'lastConsulted') appStorage.set('lastVisitedLocal', 'true');
      else appStorage.remove('lastVisitedLocal');
    },
    applyFilter(chosen: CustomerFilter) {
      setPage(0);
      dispatch(briselActions.setCustomerSearchParams(chosen));
      if (isSameSearch(page, filter, chosen)) found.retry();
    },
    setSort(chosen: string) {
      setPage(0);
      dispatch(briselActions.setCustomerSearchSort(chosen));
    },
  };
}
