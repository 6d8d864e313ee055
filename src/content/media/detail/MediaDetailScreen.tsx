import { styled } from '@mui/material/styles';
import { useTranslation } from 'react-i18next';
import { useParams } from 'react-router';
import { OnceRead } from '../../../controls/lists/OnceRead';
import { FallbackImage } from '../../../controls/pictures/FallbackImage';
import { kindSquare, MediaIcon } from '../../../controls/pictures/RecordKindIcon';
import { ZoomableImageFrame } from '../../../controls/pictures/ZoomableImageFrame';
import { SurfaceBox } from '../../../controls/SurfaceBox';
import { nameAndCode } from '../../../core/customers/customerDisplay';
import { Screen } from '../../../shell/screen/Screen';
import { recordTitle } from '../../../shell/top-bar/titleLooks';
import { useMediaUrls } from '../useMediaUrls';
import { MediaActionsMenu } from './MediaActionsMenu';
import { MediaFacts } from './MediaFacts';
import { useMediaDetail } from './useMediaDetail';

/** The picture stands above the details on a phone, and at their right on a tablet. */
const Card = styled(SurfaceBox)(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'minmax(0, 1fr)',
  gap: '0.5rem 1.5rem',
  margin: '1rem 0',
  padding: '1rem',
  '& > button': { aspectRatio: '4 / 3', minHeight: '10rem', borderRadius: 8 },
  [theme.breakpoints.up('sm')]: {
    gridTemplateColumns: 'repeat(2, minmax(0, 1fr))',
    '& > button': { order: 1, aspectRatio: 'auto', minHeight: '20rem' },
  },
}));

/** One picture: large, with its theme, its comment and what it belongs to. */
export function MediaDetailScreen() {
  const { t } = useTranslation();
  const { idMedia = '' } = useParams();
  const detail = useMediaDetail(idMedia);
  const { read, customer } = detail;
  const media = read.answer;
  const { imageUrl = '' } = useMediaUrls(media);

  return (
    <Screen
      title={t('media-detail')}
      subtitle={nameAndCode(customer)}
      logo={<MediaIcon style={kindSquare} />}
      {...recordTitle}
      // Until the menu can be shown, an empty element keeps the title in its place.
      customActionBtns={media ? <MediaActionsMenu media={media} remove={detail.remove} /> : <span />}
      greyBg
      hideSettings
      hideBottomMenu
      onFirstLoad={read.load}
      breadcrumbsState={detail.entry}
      restoreFromBreadcrumb={detail.restore}
    >
      <OnceRead read={read}>
        {(media) => (
          <Card>
            <ZoomableImageFrame src={imageUrl} alt={media['doc-title'] ?? t('media-detail')}>
              <FallbackImage src={imageUrl} style={{ position: 'absolute', inset: 0 }} />
            </ZoomableImageFrame>
            <MediaFacts media={media} detail={detail} />
          </Card>
        )}
      </OnceRead>
    </Screen>
  );
}
