import { memo } from 'react';
import { TextTabs } from '../../controls/sections/TextTabs';
import { type DirectoryTab, useDirectoryTabs } from './useDirectoryTab';

interface CustomersTabsProps {
  value: DirectoryTab;
  setValue: (tab: DirectoryTab) => void;
}

/** Drawn only when another tab is chosen: each drawing of tabs measures the page. */
export const CustomersTabs = memo((props: CustomersTabsProps) => <TextTabs tabs={useDirectoryTabs()} {...props} />);
