import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import { useTranslation } from 'react-i18next';
import { type DirectoryTab, useDirectoryTabs } from './useDirectoryTab';

interface CustomersTabsProps {
  value: DirectoryTab;
  setValue: (tab: DirectoryTab) => void;
}

export function CustomersTabs({ value, setValue }: CustomersTabsProps) {
  const { t } = useTranslation();
  return (
    <Tabs
      variant="scrollable"
      allowScrollButtonsMobile
      value={value}
      onChange={(_, tab) => setValue(tab)}
      slotProps={{ indicator: { sx: { backgroundColor: 'var(--action)' } } }}
      sx={{ flexShrink: 0, backgroundColor: '#fff', borderBottom: '1px solid var(--divider)' }}
    >
      {useDirectoryTabs().map((tab) => (
        <Tab key={tab.value} value={tab.value} label={t(tab.label)} sx={{ textTransform: 'none' }} />
      ))}
    </Tabs>
  );
}
