import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import { useTranslation } from 'react-i18next';
import { SelectionListBlock } from '../../controls/sections/SelectionListBlock';
import type { Activities } from '../activities/useActivities';
import { type CompactSheetTab, compactSheetTabs } from './compactSheetTabs';

/** The tabs of the compact sheet: the 360 view, and one for each kind of record that has no section in it. */
export function CompactSheetTabBar({ activities, tab }: { activities: Activities; tab: CompactSheetTab }) {
  const { t } = useTranslation();
  const tabs = compactSheetTabs.filter(({ kind }) => !kind || activities.kindNamed(kind));
  return (
    <SelectionListBlock style={{ flex: 'none', borderBottom: '1px solid var(--divider)' }}>
      <Tabs
        variant="fullWidth"
        value={tab}
        onChange={(_, chosen) => activities.open(tabs.find(({ value }) => value === chosen)?.kind)}
        slotProps={{ indicator: { sx: { backgroundColor: 'var(--red-logo)' } } }}
      >
        {tabs.map(({ value, label }) => (
          <Tab
            key={value}
            id={`full-width-tab-${value}`}
            value={value}
            label={t(label)}
            sx={{ textTransform: 'none' }}
          />
        ))}
      </Tabs>
    </SelectionListBlock>
  );
}
