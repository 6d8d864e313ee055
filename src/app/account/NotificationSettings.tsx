import { useTranslation } from 'react-i18next';
import { useAppSelector } from '../../core/store/appStore';
import { SectionTitle, SettingsText } from './SettingsPieces';

/** The device's own address for notifications, which the support asks for when none arrive. */
export function NotificationSettings() {
  const { t } = useTranslation();
  const deviceToken = useAppSelector((state) => state.user.deviceToken);
  return (
    <>
      <SectionTitle>{t('notifications')}</SectionTitle>
      <SettingsText title={t('device-id')} text={deviceToken || t('device-id-not-available')} />
    </>
  );
}
