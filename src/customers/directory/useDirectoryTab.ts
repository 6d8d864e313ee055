import { useEffect, useState } from 'react';
import { useLocation, useNavigationType, useParams } from 'react-router';
import { useAppSelector } from '../../core/store/appStore';
import { storeShowingVisited, wasShowingVisited } from './visitedCustomers';

export type DirectoryTab = 'customers' | 'lastConsulted' | 'perfectStore' | 'visitsCoverage' | 'turnover';

const optionalTabs = [
  { value: 'perfectStore', label: 'perfect-store', module: 'perfectStore' },
  { value: 'visitsCoverage', label: 'visits-coverage', module: 'visits-coverage' },
  { value: 'turnover', label: 'turnover', module: 'turnover' },
] as const;

/** The tabs that the configuration switches on, with the text keys of their labels. */
export function useDirectoryTabs(): { value: DirectoryTab; label: string }[] {
  const config = useAppSelector((state) => state.user.config);
  return [
    { value: 'customers', label: 'customers' },
    { value: 'lastConsulted', label: 'last-consulted' },
    ...optionalTabs.filter(({ module }) => config[module].showModule),
  ];
}

/**
 * The open tab of the customers screen, at first the one in the address. Only the back button restores the tab with the
 * customers opened last.
 */
export function useDirectoryTab() {
  const { selectedTab } = useParams();
  const { key } = useLocation();
  const isStepBack = useNavigationType() === 'POP';
  const tabs = useDirectoryTabs();
  const named = tabs.find(({ value }) => value === selectedTab)?.value;
  const [tab, setTab] = useState<DirectoryTab>(
    () => named ?? (isStepBack && wasShowingVisited() ? 'lastConsulted' : 'customers'),
  );

  // Changes the tab when the menu leads to this screen while it already shows.
  const [shownKey, setShownKey] = useState(key);
  if (key !== shownKey) {
    setShownKey(key);
    if (!isStepBack) setTab(named ?? 'customers');
  }

  useEffect(() => storeShowingVisited(tab === 'lastConsulted'), [tab]);

  return [tab, setTab] as const;
}
