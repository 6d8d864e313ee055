import SettingsIcon from '@mui/icons-material/Settings';
import { type ReactNode, Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { TouchIconButton } from '../../controls/buttons/TouchIconButton';
import { lazyComponent } from '../../controls/lazyComponent';
import { useAppSelector } from '../../core/store/appStore';
import { SyncStatusButton } from '../replication/SyncStatusButton';
import { BarEnd } from './BarEnd';

// Loaded lazily: the sign-in page has no user yet, and must open fast.
const AvatarMenu = lazyComponent(async () => (await import('./AvatarMenu')).AvatarMenu, { isOptional: true });
const NotificationCenter = lazyComponent(
  async () => (await import('../notifications/NotificationCenter')).NotificationCenter,
  { isOptional: true },
);

export interface AccountAreaProps {
  /** Begins with the state of the tablet's own database. */
  showSynchronisation?: boolean;
  customRightArea?: ReactNode;
  /** Shows the bell, where notifications are switched on. */
  displayNotifications?: boolean;
  /** Shows the avatar menu in place of the settings link. */
  settingsAvatar?: boolean;
  settingsOnClick?: () => unknown;
  /** Awaited before every navigation that the bar starts; a rejection cancels it. */
  beforeNavigateNavFnc?: (path?: string) => Promise<unknown>;
}

/** The right area of the bar, with the way to the user's account. */
export function AccountArea({ minWidth, ...props }: AccountAreaProps & { minWidth?: string }) {
  const { t } = useTranslation();
  const hasNotifications = useAppSelector((state) => state.user.config.notification.showModule);
  return (
    <BarEnd style={{ minWidth }}>
      {props.showSynchronisation && <SyncStatusButton />}
      {props.customRightArea}
      {props.displayNotifications && hasNotifications && (
        // The bell comes late, and must not push what stands before it away from under a finger.
        <div style={{ minWidth: 44 }}>
          <Suspense>
            <NotificationCenter />
          </Suspense>
        </div>
      )}
      {props.settingsAvatar ? (
        <Suspense fallback={<div style={{ width: 44, height: 44 }} />}>
          <AvatarMenu
            settingsOnClick={async () => {
              await props.beforeNavigateNavFnc?.();
              await props.settingsOnClick?.();
            }}
          />
        </Suspense>
      ) : (
        <TouchIconButton component={Link} to="/settings" aria-label={t('settings')}>
          <SettingsIcon sx={{ color: 'var(--primary)' }} />
        </TouchIconButton>
      )}
    </BarEnd>
  );
}
