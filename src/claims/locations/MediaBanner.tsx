import ButtonBase from '@mui/material/ButtonBase';
import Skeleton from '@mui/material/Skeleton';
import { styled } from '@mui/material/styles';
import { useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { customerOfMedia, type MediaRecord } from '../../content/media/mediaRecord';
import { findMediaCategory } from '../../content/media/themes/mediaCategories';
import { useMediaCategories } from '../../content/media/themes/useMediaCategories';
import { useMediaUrls } from '../../content/media/useMediaUrls';
import { useIsTablet } from '../../controls/breakpoints';
import { oneLine } from '../../controls/oneLine';
import { FallbackImage } from '../../controls/pictures/FallbackImage';
import { formatDayMonthYear } from '../../core/values/dates';
import { upTo } from '../../core/values/objects';

interface MediaBannerProps {
  imgList: readonly MediaRecord[];
  loading?: boolean;
  /** Hides the names of customer and theme. */
  minimal?: boolean;
}

const Pages = styled('div')({
  display: 'flex',
  overflowX: 'auto',
  overscrollBehaviorX: 'contain',
  scrollSnapType: 'x mandatory',
  scrollbarWidth: 'none',
});

const Page = styled('div')<{ $size: number }>(({ $size }) => ({
  flex: '0 0 100%',
  display: 'grid',
  gridTemplateColumns: `repeat(${$size}, minmax(0, 1fr))`,
  gap: 5,
  scrollSnapAlign: 'start',
  scrollSnapStop: 'always',
}));

const TileLink = styled(Link)({
  fontSize: '0.8125rem',
  color: 'var(--text-secondary)',
  textDecoration: 'none',
  outlineOffset: -2,
  '& > *': { display: 'block', ...oneLine },
});

const Dot = styled(ButtonBase)({
  width: 30,
  height: 44,
  '&::before': { content: '""', width: 6, height: 6, border: '2px solid grey', borderRadius: '50%' },
  '&[aria-current="true"]::before': { background: 'grey' },
});

/** Shows pictures as pages of thumbnails, which the user swipes through. */
export function MediaBanner({ imgList, loading, minimal }: MediaBannerProps) {
  const { t } = useTranslation();
  const size = useIsTablet() ? 4 : 2;
  const scroller = useRef<HTMLDivElement>(null);
  const [current, setCurrent] = useState(0);
  const pages = [...Array(Math.ceil(imgList.length / size)).keys()];

  if (loading) {
    return (
      <Page $size={size} aria-busy>
        {upTo(size).map((place) => (
          <div key={place}>
            <Skeleton variant="rounded" height={150} />
            <Skeleton width="50%" />
            <Skeleton width="80%" />
          </div>
        ))}
      </Page>
    );
  }
  if (pages.length === 0) return null;

  const turnTo = (page: number) =>
    scroller.current?.scrollTo({ left: page * scroller.current.clientWidth, behavior: 'smooth' });
  return (
    <>
      <Pages
        ref={scroller}
        data-testid="media-banner"
        onScroll={({ currentTarget }) => setCurrent(Math.round(currentTarget.scrollLeft / currentTarget.clientWidth))}
      >
        {pages.map((page) => (
          <Page key={page} $size={size}>
            {imgList.slice(page * size, (page + 1) * size).map((media) => (
              <Tile key={media['id-resource']} media={media} minimal={minimal} />
            ))}
          </Page>
        ))}
      </Pages>
      <div style={{ display: 'flex', justifyContent: 'center' }}>
        {pages.map((page) => (
          <Dot
            key={page}
            aria-label={t('page-number', { page: page + 1 })}
            aria-current={page === current}
            onClick={() => turnTo(page)}
          />
        ))}
      </div>
    </>
  );
}

function Tile({ media, minimal }: { media: MediaRecord; minimal?: boolean }) {
  const { imageThumbnailUrl = '' } = useMediaUrls(media);
  const theme = findMediaCategory(media['dccla-dtb-id'], media['dccla-uid'], useMediaCategories());
  return (
    <TileLink to={media['@href'] ?? ''}>
      <FallbackImage src={imageThumbnailUrl} containerHeight="150px" style={{ marginBottom: 4, borderRadius: 3 }} />
      {!minimal && <strong>{customerOfMedia(media)?.name}</strong>}
      <span>{formatDayMonthYear(media['doc-creation-date']) || '--/--/--/'}</span>
      {!minimal && <strong>{theme?.name}</strong>}
      <span>{media['doc-description']}</span>
    </TileLink>
  );
}
