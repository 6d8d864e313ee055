import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { CustomerRecord } from '../../core/records/customer';
import type { HistoryEntry } from '../../core/store/historySlice';
import { searchDirectory } from './search/customerQuery';
import { type SavedCustomerSearch, useCustomerSearch } from './search/useCustomerSearch';
import { type DirectoryTab, useDirectoryTab } from './useDirectoryTab';
import { useVisitedCustomers } from './useVisitedCustomers';

interface DirectoryEntry extends SavedCustomerSearch {
  lastTab?: DirectoryTab;
  scroll?: number;
  visitedCustomers?: CustomerRecord[];
}

/** What the customers screen shows, and how it is found again after a look at a customer. */
export function useDirectory() {
  const { t } = useTranslation();
  const [tab, setTab] = useDirectoryTab();
  const [scroll, setScroll] = useState(0);
  const search = useCustomerSearch(searchDirectory);
  const isShowingVisited = tab === 'lastConsulted';
  const visited = useVisitedCustomers(isShowingVisited);

  const { saved } = search;
  const { customers: visitedCustomers } = visited;
  const entry = useMemo(
    () => ({ title: t('clients'), ...saved, lastTab: tab, scroll, visitedCustomers }),
    [t, saved, tab, scroll, visitedCustomers],
  );
  const restore = (left: HistoryEntry & DirectoryEntry) => {
    search.restore(left);
    setTab(left.lastTab ?? 'customers');
    setScroll(left.scroll ?? 0);
    visited.restore(left.visitedCustomers);
  };

  return {
    tab,
    setTab,
    scroll,
    setScroll,
    search,
    isShowingVisited,
    customers: isShowingVisited ? (visitedCustomers ?? []) : search.records,
    isLoading: isShowingVisited ? !visitedCustomers : search.isLoading,
    failure: isShowingVisited ? null : search.failure,
    entry,
    restore,
  };
}

export type Directory = ReturnType<typeof useDirectory>;
