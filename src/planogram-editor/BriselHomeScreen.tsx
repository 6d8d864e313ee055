import Box from '@mui/material/Box';
import { useTranslation } from 'react-i18next';
import banner from '../../assets/brs/assets/Merchandising-brisel_2023_V3-brs.jpg?no-inline';
import { SettingsLink } from './account/SettingsLink';
import { BriselScreenLayout } from './layout/BriselScreenLayout';
import { useSelectedMenuItem } from './layout/BriselSideMenu';
import { BriselAppLogo } from './layout/logos';
import { OptionalPicture } from './layout/OptionalPicture';
import { SideMenuItem } from './store/editorState';

export function BriselHomeScreen() {
  const { t } = useTranslation();
  useSelectedMenuItem(SideMenuItem.Home);

  return (
    <BriselScreenLayout showMenu leftTray={<BriselAppLogo height={20} />} rightTray={<SettingsLink />}>
      <Box sx={{ position: 'relative', height: '100%', backgroundColor: 'white' }}>
        <OptionalPicture src={banner} style={{ objectFit: 'contain', objectPosition: 'right bottom' }} />
        <Box
          component="h1"
          sx={{
            position: 'absolute',
            top: '8vw',
            left: { xs: '1.25rem', sm: '7vh' },
            right: '1rem',
            maxWidth: '30rem',
            margin: 0,
            color: 'var(--text-primary)',
            font: '900 2rem/1.2 "Segoe UI", Roboto, "Helvetica Neue", Arial, sans-serif',
          }}
        >
          {t('app:banner-title')}
        </Box>
      </Box>
    </BriselScreenLayout>
  );
}
