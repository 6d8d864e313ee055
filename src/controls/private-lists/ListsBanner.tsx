import { styled } from '@mui/material/styles';
import { Fragment, type ReactNode } from 'react';

interface BannerFeature {
  title: string;
  description: string;
  icon?: ReactNode;
  /** The CSS colour of the icon; `background` is that of the square behind it. */
  color?: string;
  background?: string;
}

interface ListsBannerProps {
  eyebrow: string;
  title: string;
  description: string;
  features: BannerFeature[];
  image: string;
  imagePosition?: string;
  minHeight?: string;
}

/** Matches a narrow banner, whose text takes the whole width and leaves no room for the picture. */
const narrow = '@container (max-width: 40rem)';

const Frame = styled('section')({
  containerType: 'inline-size',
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
    inset: '0 0 0 60%',
    pointerEvents: 'none',
    background: 'var(--banner-picture) / cover no-repeat',
    maskImage: 'linear-gradient(to right, transparent, #000 35%)',
    [narrow]: { display: 'none' },
  },
});

const Text = styled('div')({
  position: 'relative',
  zIndex: 1,
  maxWidth: '58%',
  fontSize: '0.85rem',
  color: 'var(--text-secondary)',
  [narrow]: { maxWidth: '100%' },
});

const Eyebrow = styled('div')({
  fontWeight: 600,
  fontVariant: 'small-caps',
  letterSpacing: '0.05em',
  color: 'var(--text-tertiary)',
});

const Title = styled('h2')({ margin: '0.25rem 0', fontSize: '1.25rem', fontWeight: 600, color: 'var(--primary)' });

const Features = styled('div')(({ theme }) => ({
  display: 'flex',
  alignItems: 'stretch',
  gap: '1.25rem',
  marginTop: '2rem',
  [theme.breakpoints.down('sm')]: { flexDirection: 'column', gap: '0.4rem', marginTop: '1rem' },
}));

const Separator = styled('div')({ flexShrink: 0, width: 1, background: 'var(--divider)' });

const Feature = styled('div')({ display: 'flex', flex: 1, flexWrap: 'wrap', gap: '0.75rem', minWidth: 0 });

const IconBox = styled('span')({
  display: 'grid',
  placeItems: 'center',
  flexShrink: 0,
  width: '2rem',
  height: '2rem',
  borderRadius: '0.375rem',
});

/** A banner that tells what a tab of the account is good for. */
export function ListsBanner({
  features,
  image,
  imagePosition = 'right center',
  minHeight,
  ...texts
}: ListsBannerProps) {
  return (
    <Frame style={{ boxSizing: 'border-box', minHeight, '--banner-picture': `url("${image}") ${imagePosition}` }}>
      <Text>
        <Eyebrow>{texts.eyebrow}</Eyebrow>
        <Title>{texts.title}</Title>
        <div style={{ maxWidth: '36rem' }}>{texts.description}</div>
        <Features>
          {features.map(({ title, description, icon, color = 'var(--primary)', background }, place) => (
            <Fragment key={title}>
              {place > 0 && <Separator />}
              <Feature>
                {icon && <IconBox style={{ color, background }}>{icon}</IconBox>}
                <div style={{ flex: '1 1 6rem', minWidth: 0 }}>
                  <div style={{ fontWeight: 600, color: 'var(--primary)' }}>{title}</div>
                  <div style={{ maxWidth: '16rem', color: 'var(--text-tertiary)' }}>{description}</div>
                </div>
              </Feature>
            </Fragment>
          ))}
        </Features>
      </Text>
    </Frame>
  );
}
