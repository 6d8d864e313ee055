import { Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { lazyComponent } from '../../controls/lazyComponent';
import { useAppSelector } from '../../core/store/appStore';
import { SectionTitle, SettingsText } from './layout/SettingsPieces';

const NotificationPreferencesPanel = lazyComponent(
  async () => (await import('../../shell/notifications/NotificationPreferencesPanel')).NotificationPreferencesPanel,
);

/** The user's notification channels, and the device's own address: the support asks for it when none arrives. */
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
      <Suspense>{isSignedIn && <NotificationPreferencesPanel heading={heading} />}</Suspense>
      <SettingsText title={t('device-id')} text={deviceToken || t('device-id-not-available')} />
    </>
  );
}
