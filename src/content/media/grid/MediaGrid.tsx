import Skeleton from '@mui/material/Skeleton';
import type { CSSProperties } from 'react';
import { useTranslation } from 'react-i18next';
import { upTo } from '../../../core/values/objects';
import type { MediaRecord } from '../mediaRecord';
import { findMediaCategory } from '../themes/mediaCategories';
import { useMediaCategories } from '../themes/useMediaCategories';
import { MediaSelection } from './MediaSelection';
import { MediaTile, type MediaTileOptions } from './MediaTile';
import { MediaGridContainer, MediaTileFrame, type TileWidths } from './tileBoxes';

interface MediaGridProps extends MediaTileOptions {
  /** Records as the server sends them. Pictures that are not saved yet need their own `imageThumbnailUrl`. */
  mediaList: readonly MediaRecord[];
  /** Makes a tap tick a tile instead of opening it. Called with the whole selection, at first with an empty one. */
  onSelect?: (selection: MediaRecord[]) => void;
  loading?: boolean;
  /** Twelfths of the row that a tile takes, on any screen. */
  picsWidth?: number;
  style?: CSSProperties;
}

/** The grid of tiles that every screen with pictures uses. */
export function MediaGrid(props: MediaGridProps) {
  const { mediaList, onSelect, loading, picsWidth, style, ...options } = props;
  const { t } = useTranslation();
  const categories = useMediaCategories();
  const themeOf = (media: MediaRecord) => findMediaCategory(media['dccla-dtb-id'], media['dccla-uid'], categories);
  const widths: TileWidths = picsWidth ? { xs: picsWidth } : { xs: 6, sm: 4, md: 3 };

  if (onSelect) {
    const themeName = (media: MediaRecord) => themeOf(media)?.name;
    return <MediaSelection mediaList={mediaList} widths={widths} themeName={themeName} onSelect={onSelect} />;
  }
  if (loading) {
    return (
      <MediaGridContainer $widths={widths} aria-busy aria-label={t('loading')}>
        {upTo(12).map((place) => (
          <AwaitedTile key={place} />
        ))}
      </MediaGridContainer>
    );
  }
  return (
    <MediaGridContainer $widths={widths} style={style}>
      {mediaList.map((media, place) => (
        <MediaTile key={media['id-resource'] ?? place} {...options} media={media} category={themeOf(media)} />
      ))}
    </MediaGridContainer>
  );
}

function AwaitedTile() {
  return (
    <li>
      <MediaTileFrame>
        <Skeleton variant="rounded" height="100%" />
      </MediaTileFrame>
      <Skeleton width="70%" />
      <Skeleton width="40%" />
      <Skeleton width="55%" />
    </li>
  );
}
