import { useTranslation } from 'react-i18next';
import { MediaGrid } from '../../content/media/grid/MediaGrid';
import { kindSquare, MediaIcon } from '../../controls/pictures/RecordKindIcon';
import { SectionHeader } from '../../controls/sections/SectionHeader';
import { CollectionSummaryCard } from '../collections/cards/CollectionSummaryCard';
import { MenuPanel } from '../collections/MenuPanel';
import { AddCheckPicture } from '../collections/open/CheckPictures';
import { CollectionNote } from '../collections/open/CollectionNote';
import { useCheckPictures, useCheckState } from '../collections/open/useOpenCheck';

export function CollectionPropertiesPanel() {
  const { t } = useTranslation();
  const collection = useCheckState((state) => state.collection);
  return (
    <MenuPanel title={t('collection-property')}>
      <div style={{ padding: '1rem' }}>
        {collection && <CollectionSummaryCard collection={collection} />}
        <CollectionNote />
      </div>
    </MenuPanel>
  );
}

export function CollectionMediaPanel({ showAll }: { showAll: () => void }) {
  const { t } = useTranslation();
  const pictures = useCheckPictures();
  return (
    <MenuPanel title={t('collection-media')}>
      <div style={{ padding: '0.5rem 1rem 1rem' }}>
        <SectionHeader
          title={t('medias')}
          icon={<MediaIcon style={kindSquare} />}
          count={pictures.length}
          showCount
          showMoreText={t('show-all')}
          onClickShowMore={showAll}
        />
        <MediaGrid mediaList={pictures.slice(0, 2)} picsWidth={6} />
        <AddCheckPicture simpleButton primaryButton />
      </div>
    </MenuPanel>
  );
}
