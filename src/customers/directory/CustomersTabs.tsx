import { memo } from 'react';
import { TextTabs } from '../../controls/sections/TextTabs';
import { type DirectoryTab, useDirectoryTabs } from './useDirectoryTab';

interface CustomersTabsProps {
  value: DirectoryTab;
  setValue: (tab: DirectoryTab) => void;
}

/**
 * The tabs of the customers screen. Re-renders only when another tab is chosen, because each render measures the page.
 */
export const CustomersTabs = memo((props: CustomersTabsProps) => <TextTabs tabs={useDirectoryTabs()} {...props} />);
