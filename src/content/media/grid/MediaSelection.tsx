import ButtonBase from '@mui/material/ButtonBase';
import { styled } from '@mui/material/styles';
import { useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { oneLine } from '../../../controls/oneLine';
import { FallbackImage } from '../../../controls/pictures/FallbackImage';
import { formatDayMonthYear } from '../../../core/values/dates';
import { customerOfMedia, type MediaRecord } from '../mediaRecord';
import { useMediaUrls } from '../useMediaUrls';
import { MediaGridContainer, MediaSelectionBadge, MediaTileFrame, type TileWidths } from './tileBoxes';

interface MediaSelectionProps {
  mediaList: readonly MediaRecord[];
  widths: TileWidths;
  themeName: (media: MediaRecord) => string | undefined;
  onSelect: (selection: MediaRecord[]) => void;
}

const Header = styled('div')({ display: 'flex', alignItems: 'center', justifyContent: 'space-between', padding: 6 });

/** A grid whose tiles can be ticked, numbered in the order of ticking. A change of `mediaList` keeps the selection. */
export function MediaSelection({ mediaList, widths, themeName, onSelect }: MediaSelectionProps) {
  const { t } = useTranslation();
  const [selection, setSelection] = useState<MediaRecord[]>([]);
  const tell = useEffectEvent(onSelect);
  useEffect(() => {
    tell(selection);
  }, [selection]);

  const placeOf = (media: MediaRecord) => selection.findIndex((one) => one['id-resource'] === media['id-resource']);
  function toggle(media: MediaRecord) {
    const place = placeOf(media);
    setSelection(place < 0 ? [...selection, media] : selection.filter((_, other) => other !== place));
  }

  return (
    <>
      <Header>
        <ButtonBase
          onClick={() => setSelection([])}
          sx={{ minHeight: 44, font: 'inherit', color: selection.length > 0 ? 'var(--text-primary)' : 'grey' }}
        >
          {t('clear-selection')}
        </ButtonBase>
        <span role="status">{`${selection.length} ${t('media-selected')}`}</span>
      </Header>
      <MediaGridContainer $widths={widths}>
        {mediaList.map((media) => (
          <li key={media['id-resource']}>
            <TickedTile media={media} theme={themeName(media)} place={placeOf(media)} toggle={() => toggle(media)} />
          </li>
        ))}
      </MediaGridContainer>
    </>
  );
}

interface TickedTileProps {
  media: MediaRecord;
  theme?: string;
  /** The picture's place in the selection, from 0; negative when it is not ticked. */
  place: number;
  toggle: () => void;
}

const TileButton = styled(ButtonBase)({
  display: 'block',
  width: '100%',
  maxHeight: 250,
  overflow: 'hidden',
  border: '2px solid transparent',
  borderRadius: 4,
  color: 'var(--text-primary)',
  font: 'inherit',
  fontSize: '0.8125rem',
  '&[aria-pressed=true]': { borderColor: 'var(--text-primary)', background: '#dddeff' },
});

function TickedTile({ media, theme, place, toggle }: TickedTileProps) {
  const { imageThumbnailUrl = '' } = useMediaUrls(media);
  return (
    <TileButton aria-pressed={place >= 0} onClick={toggle}>
      {place >= 0 && <MediaSelectionBadge data-testid="selection-badge">{place + 1}</MediaSelectionBadge>}
      <MediaTileFrame>
        <FallbackImage src={imageThumbnailUrl} />
      </MediaTileFrame>
      <div style={{ display: 'flex', justifyContent: 'space-between', gap: '0.5rem', padding: 4 }}>
        <b style={oneLine}>{customerOfMedia(media)?.name}</b>
        {formatDayMonthYear(media['doc-creation-date'])}
      </div>
      <div style={{ ...oneLine, height: '1.25rem', color: 'var(--text-secondary)' }}>{theme}</div>
    </TileButton>
  );
}
