import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { Link } from 'react-router';
import { underMouse } from '../../../controls/lists/underMouse';
import { oneLine } from '../../../controls/oneLine';
import { FallbackImage } from '../../../controls/pictures/FallbackImage';
import { formatDayMonthYear } from '../../../core/values/dates';
import { customerOfMedia, type MediaRecord } from '../mediaRecord';
import { categoryColor, type MediaCategoryRecord } from '../themes/mediaCategories';
import { useMediaUrls } from '../useMediaUrls';
import { RemovePictureButton } from './RemovePictureButton';

export interface MediaTileOptions {
  /** Leaves out the theme's name; its colour stays. */
  noCategory?: boolean;
  /** Adds a cross that removes the picture. Only pictures that are not saved yet get one. */
  onDelete?: (media: MediaRecord) => void;
  disableLink?: boolean;
}

interface MediaTileProps extends MediaTileOptions {
  media: MediaRecord;
  category?: MediaCategoryRecord;
}

const MediaTileCard = styled('li')({
  position: 'relative',
  overflow: 'hidden',
  border: '1px solid rgba(17, 24, 28, 0.1)',
  borderRadius: 8,
  background: '#fff',
  boxShadow: '0 1px 2px rgba(17, 24, 28, 0.04)',
  transition: 'box-shadow 0.2s, border-color 0.2s, transform 0.06s',
  ...underMouse({ boxShadow: '0 6px 14px rgba(17, 24, 28, 0.08)', transform: 'translateY(-1px)' }),
  '& > a': { display: 'block', height: '100%', textDecoration: 'none' },
  '&:has(> a:focus-visible)': { outline: 'var(--focus-ring)' },
});

const MediaTileImageBox = styled('div')({
  position: 'relative',
  aspectRatio: '4 / 3',
  borderBottom: '1px solid rgba(17, 24, 28, 0.06)',
  background: '#f6f7f9',
});

const MediaTileCaption = styled('div')({
  display: 'flex',
  flexDirection: 'column',
  gap: 6,
  padding: '10px 12px 12px',
  color: 'var(--text-secondary)',
  fontSize: '0.8125rem',
  '& > div': oneLine,
  '& > div:empty': { display: 'none' },
});

/** A picture with its customer, day, theme and comment. A tap on a saved picture opens its screen. */
export function MediaTile({ media, category, noCategory, onDelete, disableLink }: MediaTileProps) {
  const { t } = useTranslation();
  const { imageThumbnailUrl = '' } = useMediaUrls(media);
  const href = media['@href'];
  const content = (
    <>
      <MediaTileImageBox>
        <FallbackImage src={imageThumbnailUrl} style={{ position: 'absolute' }} />
      </MediaTileImageBox>
      <MediaTileCaption>
        <span style={{ width: '3rem', height: '0.75rem', borderRadius: 3, background: categoryColor(category) }} />
        <div style={{ color: 'var(--text-primary)', fontSize: '0.875rem', fontWeight: 600 }}>
          {customerOfMedia(media)?.name}
        </div>
        <div>{formatDayMonthYear(media['doc-creation-date'])}</div>
        <div>{!noCategory && category?.name}</div>
        <div style={{ color: 'var(--text-tertiary)' }}>{media['doc-description']}</div>
      </MediaTileCaption>
    </>
  );
  return (
    <MediaTileCard data-testid="media-tile">
      {href && !disableLink ? <Link to={href}>{content}</Link> : content}
      {!href && onDelete && <RemovePictureButton label={t('delete')} remove={() => onDelete(media)} />}
    </MediaTileCard>
  );
}
