/*
 * Draws a scrollable row of tabs whose choice the caller holds: a press hands the tab's value to
 * `setValue`, and the row changes once `value` comes back. Labels are translated here, so callers
 * pass keys.
 */
import Tab from '@mui/material/Tab';
import Tabs from '@mui/material/Tabs';
import { useTranslation } from 'react-i18next';

interface TextTabsProps<Value extends string> {
  /** `label` is the key of the text; a `count` above 0 follows it in brackets. */
  tabs: readonly { value: Value; label: string; count?: number }[];
  /**
   * Must match one entry of `tabs`, whose values must differ, since they also serve as React keys.
   */
  value: Value;
  setValue: (value: Value) => void;
}

/** The tabs above a list. */
export function TextTabs<Value extends string>({ tabs, value, setValue }: TextTabsProps<Value>) {
  const { t } = useTranslation();
  return (
    <Tabs
      variant="scrollable"
      allowScrollButtonsMobile
      value={value}
      onChange={(_, tab: Value) => setValue(tab)}
      slotProps={{ indicator: { sx: { backgroundColor: 'var(--action)' } } }}
      sx={{ flexShrink: 0, backgroundColor: '#fff', borderBottom: '1px solid var(--divider)' }}
    >
      {tabs.map((tab) => (
        <Tab
          key={tab.value}
          value={tab.value}
          label={tab.count ? `${t(tab.label)} (${tab.count})` : t(tab.label)}
          sx={{ textTransform: 'none' }}
        />
      ))}
    </Tabs>
  );
}
