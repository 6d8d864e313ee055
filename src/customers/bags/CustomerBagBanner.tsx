import CalendarMonthIcon from '@mui/icons-material/CalendarMonth';
import PeopleIcon from '@mui/icons-material/People';
import { useTranslation } from 'react-i18next';
import { ListsBanner } from '../../controls/private-lists/ListsBanner';
import pictureUrl from './banner-customers-lists-crv.png';

/** Tells what customer lists are good for. */
export function CustomerBagBanner() {
  const { t } = useTranslation();
  return (
    <ListsBanner
      eyebrow={t('my-customer-lists')}
      title={t('customer-lists-banner-title')}
      description={t('customer-lists-banner-description')}
      image={pictureUrl}
      features={[
        {
          icon: <PeopleIcon sx={{ fontSize: 23 }} />,
          color: '#6590fc',
          background: '#e6eefe',
          title: t('customer-lists-banner-directory-title'),
          description: t('customer-lists-banner-directory-description'),
        },
        {
          icon: <CalendarMonthIcon sx={{ fontSize: 16 }} />,
          color: 'var(--visits-color)',
          background: '#f0eafe',
          title: t('customer-lists-banner-planning-title'),
          description: t('customer-lists-banner-planning-description'),
        },
      ]}
    />
  );
}
