import Box from '@mui/material/Box';
import { memo } from 'react';
import { useTranslation } from 'react-i18next';
import { useNavigate } from 'react-router';
import { HomeNewsCarousel } from '../../content/news/HomeNewsCarousel';
import { SectionHeader } from '../../controls/sections/SectionHeader';

/** The news block, whose link is the only way to the feed. */
export const HomeNews = memo(({ usrUid }: { usrUid: string }) => {
  const { t } = useTranslation();
  const navigate = useNavigate();
  return (
    <Box component="section" sx={{ px: { xs: 1, sm: 2 }, pt: 1, overflowAnchor: 'none' }}>
      <SectionHeader
        title={t('newsfeed')}
        message={t('newsfeed-home-caption')}
        showMoreText={t('show-all')}
        onClickShowMore={() => void navigate('/newsfeed')}
        marginBottom="0.5rem"
      />
      <HomeNewsCarousel usrUid={usrUid} />
    </Box>
  );
});
