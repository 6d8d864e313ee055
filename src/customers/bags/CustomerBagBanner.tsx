import CalendarMonthIcon from '@mui/icons-material/CalendarMonth';
import PeopleIcon from '@mui/icons-material/People';
import { styled } from '@mui/material/styles';
import type { ReactNode } from 'react';
import { useTranslation } from 'react-i18next';
import pictureUrl from './banner-customers-lists-crv.png';

const Frame = styled('section')({
  position: 'relative',
  display: 'flex',
  alignItems: 'center',
  marginBottom: '1.5rem',
  padding: '1.5rem 1.25rem',
  overflow: 'hidden',
  border: '1px solid var(--divider)',
  borderRadius: '0.5rem',
  background: 'linear-gradient(110deg, #f8faff, #f1f4fd 55%, #ece9fb)',
  '&::after': {
    content: '""',
    position: 'absolute',
    inset: 0,
    pointerEvents: 'none',
    background: `url("${pictureUrl}") right center / auto 160% no-repeat`,
    maskImage: 'linear-gradient(to right, transparent 40%, #000 70%)',
    // Here the text stands over it.
    '@media (max-width: 900px)': { opacity: 0.2 },
  },
});

const Text = styled('div')({
  position: 'relative',
  zIndex: 1,
  maxWidth: '58%',
  fontSize: '0.85rem',
  color: 'var(--text-secondary)',
  '@media (max-width: 900px)': { maxWidth: '100%' },
});

const Eyebrow = styled('div')({
  fontWeight: 600,
  fontVariant: 'small-caps',
  letterSpacing: '0.05em',
  color: 'var(--text-tertiary)',
});

const Title = styled('h2')({ margin: '0.25rem 0', fontSize: '1.25rem', fontWeight: 600, color: 'var(--primary)' });

const Features = styled('div')({ display: 'flex', alignItems: 'stretch', gap: '1.25rem', marginTop: '2rem' });

const Separator = styled('div')({ flexShrink: 0, width: 1, background: 'var(--divider)' });

/** Tells what customer lists are good for. */
export function CustomerBagBanner() {
  const { t } = useTranslation();
  return (
    <Frame>
      <Text>
        <Eyebrow>{t('my-customer-lists')}</Eyebrow>
        <Title>{t('customer-lists-banner-title')}</Title>
        <div style={{ maxWidth: '36rem' }}>{t('customer-lists-banner-description')}</div>
        <Features>
          <CustomerBagBannerFeature
            icon={<PeopleIcon sx={{ fontSize: 23 }} />}
            color="#6590fc"
            background="#e6eefe"
            title={t('customer-lists-banner-directory-title')}
            description={t('customer-lists-banner-directory-description')}
          />
          <Separator />
          <CustomerBagBannerFeature
            icon={<CalendarMonthIcon sx={{ fontSize: 16 }} />}
            color="var(--visits-color)"
            background="#f0eafe"
            title={t('customer-lists-banner-planning-title')}
            description={t('customer-lists-banner-planning-description')}
          />
        </Features>
      </Text>
    </Frame>
  );
}

interface FeatureProps {
  icon: ReactNode;
  color: string;
  background: string;
  title: string;
  description: string;
}

const Feature = styled('div')({ display: 'flex', flex: '1 1 0', flexWrap: 'wrap', gap: '0.75rem', minWidth: 0 });

const IconBox = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flexShrink: 0,
  width: '2rem',
  height: '2rem',
  borderRadius: '0.375rem',
});

function CustomerBagBannerFeature({ icon, color, background, title, description }: FeatureProps) {
  return (
    <Feature>
      <IconBox style={{ color, background }}>{icon}</IconBox>
      <div style={{ flex: '1 1 6rem', minWidth: 0 }}>
        <div style={{ fontWeight: 600, color: 'var(--primary)' }}>{title}</div>
        <div style={{ maxWidth: '16rem', color: 'var(--text-tertiary)' }}>{description}</div>
      </div>
    </Feature>
  );
}
