import Box from '@mui/material/Box';
import ButtonBase from '@mui/material/ButtonBase';
import Typography from '@mui/material/Typography';
import { useTranslation } from 'react-i18next';
import type { AccountTab } from '../accountTabs';
import type { SettingsTab } from '../settingsTab';

interface SettingsNavItemProps {
  label: string;
  selected: boolean;
  click: () => void;
  testId: string;
  isStrip?: boolean;
}

function SettingsNavItem({ label, selected, click, testId, isStrip }: SettingsNavItemProps) {
  return (
    <ButtonBase
      onClick={click}
      aria-current={selected ? 'page' : undefined}
      data-testid={testId}
      sx={{
        flexShrink: 0,
        justifyContent: 'flex-start',
        minHeight: 44,
        px: '1rem',
        font: 'inherit',
        color: 'var(--text-secondary)',
        '&:hover, &.Mui-focusVisible': { backgroundColor: 'var(--very-light-grey)' },
        '&[aria-current]': {
          fontWeight: 'bold',
          color: 'var(--primary)',
          backgroundColor: 'color-mix(in srgb, var(--primary) 8%, transparent)',
          boxShadow: `inset ${isStrip ? '0 -3px' : '-3px 0'} var(--error)`,
        },
      }}
    >
      {label}
    </ButtonBase>
  );
}

interface SettingsNavigationProps {
  tabs: AccountTab[];
  activeTab?: SettingsTab;
  setActiveTab: (tab: SettingsTab) => void;
  /** Shows the menu as one row that scrolls sideways. */
  isStrip?: boolean;
}

export function SettingsNavigation({ tabs, activeTab, setActiveTab, isStrip }: SettingsNavigationProps) {
  const { t } = useTranslation();
  const lists = tabs.filter(({ isList }) => isList);
  const item = ({ tab, label, testId }: AccountTab) => (
    <SettingsNavItem
      key={tab}
      label={t(label)}
      selected={tab === activeTab}
      click={() => setActiveTab(tab)}
      testId={testId}
      isStrip={isStrip}
    />
  );

  return (
    <Box
      component="nav"
      aria-label={t('my-account')}
      sx={{
        display: 'flex',
        flexDirection: isStrip ? 'row' : 'column',
        flexShrink: 0,
        overflowX: 'auto',
        backgroundColor: '#fff',
        borderBottom: isStrip ? '1px solid var(--divider)' : undefined,
      }}
    >
      {tabs.filter(({ isList }) => !isList).map(item)}
      {lists.length > 0 && !isStrip && (
        <Typography
          variant="body2"
          sx={{ mt: '0.5rem', p: '1rem 1rem 0.5rem', borderTop: '1px solid var(--divider)', fontWeight: 600 }}
        >
          {t('my-lists')}
        </Typography>
      )}
      {lists.map(item)}
    </Box>
  );
}
