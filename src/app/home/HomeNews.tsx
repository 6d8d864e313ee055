import Box from '@mui/material/Box';
import { Suspense } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { lazyComponent } from '../../controls/lazyComponent';
import { SectionHeader } from '../../controls/sections/SectionHeader';
import { useAppSelector } from '../../core/store/appStore';

const HomeNewsCarousel = lazyComponent(
  async () => (await import('../../content/news/HomeNewsCarousel')).HomeNewsCarousel,
);

/** The news block, whose link is the only way to the feed. */
export function HomeNews() {
  const { t } = useTranslation();
  const navigate = useNavigate();
  const usrUid = useAppSelector((state) => state.user.usrUid);
  return (
    <Box component="section" sx={{ p: 2 }}>
      <SectionHeader
        title={t('newsfeed')}
        message={t('newsfeed-home-caption')}
        showMoreText={t('show-all')}
        onClickShowMore={() => void navigate('/newsfeed')}
        marginBottom="0.5rem"
      />
      <Suspense>
        <HomeNewsCarousel usrUid={usrUid} />
      </Suspense>
    </Box>
  );
}
