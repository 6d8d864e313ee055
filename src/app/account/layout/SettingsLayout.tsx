import Box from '@mui/material/Box';
import type { ReactNode } from 'react';
import { useIsTablet } from '../../../controls/breakpoints';
import { useAppSelector } from '../../../core/store/appStore';
import type { AccountTab } from '../accountTabs';
import type { SettingsTab } from '../settingsTab';
import { SettingsNavigation } from './SettingsNavigation';
import { UserLine } from './UserCard';
import { VersionFooter } from './VersionFooter';

interface SettingsLayoutProps {
  tabs: AccountTab[];
  activeTab?: SettingsTab;
  setActiveTab: (tab: SettingsTab) => void;
  children?: ReactNode;
}

/** The account's menu at the left of its content; on a phone a strip above it. */
export function SettingsLayout({ children, ...menu }: SettingsLayoutProps) {
  const isTablet = useIsTablet();
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.token));

  if (!isTablet) {
    return (
      <Box sx={{ display: 'flex', flexDirection: 'column', minHeight: 'var(--below-header)' }}>
        <SettingsNavigation {...menu} isStrip />
        <Box sx={{ flexGrow: 1, p: '1rem' }}>{children}</Box>
        <VersionFooter />
      </Box>
    );
  }
  return (
    <Box sx={{ display: 'flex', height: 'var(--below-header)' }}>
      <Box
        sx={{
          display: 'flex',
          flexDirection: 'column',
          flex: '0 0 16rem',
          boxSizing: 'border-box',
          overflowY: 'auto',
          backgroundColor: '#fff',
          borderRight: '1px solid var(--divider)',
        }}
      >
        {isSignedIn && <UserLine />}
        <SettingsNavigation {...menu} />
        <VersionFooter />
      </Box>
      <Box sx={{ flexGrow: 1, minWidth: 0, overflowY: 'auto', p: '2rem' }}>
        <Box sx={{ maxWidth: '50rem', mx: 'auto' }}>{children}</Box>
      </Box>
    </Box>
  );
}
