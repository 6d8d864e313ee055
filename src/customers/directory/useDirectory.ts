import { useMemo, useState } from 'react';
import { useTranslation } from 'react-i18next';
import type { ListResult } from '../../core/lists/recordLists';
import type { CustomerRecord } from '../../core/records/customer';
import type { HistoryEntry } from '../../core/store/historySlice';
import { searchDirectory } from './search/customerQuery';
import { type SavedCustomerSearch, useCustomerSearch } from './search/useCustomerSearch';
import { type DirectoryTab, useDirectoryTab } from './useDirectoryTab';
import { useVisitedCustomers } from './useVisitedCustomers';

interface DirectoryEntry extends SavedCustomerSearch {
  lastTab?: DirectoryTab;
  scroll?: number;
  'visited/customerList'?: ListResult<CustomerRecord>;
}

/** The state of the customers screen, which is restored when the user returns from a customer. */
export function useDirectory() {
  const { t } = useTranslation();
  const [tab, setTab] = useDirectoryTab();
  const [scroll, setScroll] = useState(0);
  const search = useCustomerSearch(searchDirectory);
  const isShowingVisited = tab === 'lastConsulted';
  const visited = useVisitedCustomers(isShowingVisited);

  const entry = useMemo(
    () => ({ title: t('clients'), ...search.saved, lastTab: tab, scroll, 'visited/customerList': visited.list }),
    [t, search.saved, tab, scroll, visited.list],
  );
  const restore = (left: HistoryEntry & DirectoryEntry) => {
    search.restore(left);
    setTab(left.lastTab ?? 'customers');
    setScroll(left.scroll ?? 0);
    const opened = left['visited/customerList'];
    if (opened) visited.restore(opened);
  };

  return {
    tab,
    setTab,
    scroll,
    setScroll,
    search,
    isShowingVisited,
    /** The customers to show: a page of those found, or those opened last. */
    shown: isShowingVisited ? visited : search,
    entry,
    restore,
  };
}

export type Directory = ReturnType<typeof useDirectory>;
