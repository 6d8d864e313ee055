import { Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { lazyComponent } from '../../controls/lazyComponent';
import { useAppSelector } from '../../core/store/appStore';
import { SectionTitle, SettingsText } from './layout/SettingsPieces';

const NotificationPreferencesPanel = lazyComponent(
  async () => (await import('../../shell/notifications/NotificationPreferencesPanel')).NotificationPreferencesPanel,
);

/** The device's own address for notifications, which the support asks for when none arrive, and the user's channels. */
export function NotificationSettings() {
  const { t } = useTranslation();
  const deviceToken = useAppSelector((state) => state.user.deviceToken);
  const isSignedIn = useAppSelector((state) => Boolean(state.auth.token));
  const heading = (
    <div style={{ marginTop: '1.5rem' }}>
      <SectionTitle>{t('preferences')}</SectionTitle>
    </div>
  );
  return (
    <>
      <SectionTitle>{t('notifications')}</SectionTitle>
      <SettingsText title={t('device-id')} text={deviceToken || t('device-id-not-available')} />
      <Suspense>{isSignedIn && <NotificationPreferencesPanel heading={heading} />}</Suspense>
    </>
  );
}
