import Typography from '@mui/material/Typography';
import type { ComponentProps } from 'react';
import { useTranslation } from 'react-i18next';
import { AddMediaControl } from '../../../content/media/adding/AddMediaControl';
import { MediaGrid } from '../../../content/media/grid/MediaGrid';
import { addMediaToBreadcrumbs } from '../../../content/media/mediaHistory';
import type { MediaRecord } from '../../../content/media/mediaRecord';
import { attachedTo, filedAs, uploadMedia } from '../../../content/media/uploadRequests';
import { useIsTablet } from '../../../controls/breakpoints';
import { addFirstToHistory } from '../../../core/lists/historyLists';
import { FullScreenOverlayPage } from '../../../shell/FullScreenOverlayPage';
import type { CollectionRecord } from '../collectionRecords';
import { collectionDraftName } from '../collectionRequests';
import { useCheckPictures, useCheckState, useOpenCheck } from './useOpenCheck';

const uploadCollectionRecordImage = (collection: CollectionRecord, file: File, filing: ReturnType<typeof filedAs>) =>
  uploadMedia(
    file,
    { ...attachedTo('COLLECTION', collection['dtb-id'], collection.uid, collection['cmr-uid']), ...filing },
    'media/',
  );

type ControlLook = Omit<ComponentProps<typeof AddMediaControl>, 'draftOf' | 'onSubmit'>;

/**
 * The control that adds a picture to the open check. Every screen of a check renders one, even unseen: it reopens the
 * preview of a waiting photo.
 */
export function AddCheckPicture({ putsLast, ...look }: ControlLook & { putsLast?: boolean }) {
  const check = useOpenCheck();
  const collection = useCheckState((state) => state.collection);
  if (!collection?.['@can-modify']) return null;

  const upload = async (file: File, comment: string, dtbId: string, dcclaUid: string) => {
    const added = await uploadCollectionRecordImage(
      collection,
      file,
      filedAs(comment, dtbId || null, dcclaUid || null),
    );
    const last = (first: MediaRecord, second: MediaRecord) => Number(first === added) - Number(second === added);
    addFirstToHistory('mediaList', added, ({ checkId }) => checkId === check.id, putsLast ? last : undefined);
    addMediaToBreadcrumbs(added);
  };
  return <AddMediaControl {...look} hideMediaButton draftOf={collectionDraftName(check.id)} onSubmit={upload} />;
}

export function CheckPictureGrid() {
  const pictures = useCheckPictures();
  return <MediaGrid mediaList={pictures} picsWidth={useIsTablet() ? 4 : 6} />;
}

/** A page over the check's screen with all its pictures. */
export function CheckPicturesPage({ isOpen, close }: { isOpen: boolean; close: () => void }) {
  const { t } = useTranslation();
  const hasPictures = useCheckPictures().length > 0;
  return (
    <FullScreenOverlayPage $show={isOpen} setShow={close} title={t('collection-medias')} customTopId="pictures-top">
      <div style={{ padding: '1rem 1rem 5rem' }}>
        {hasPictures ? <CheckPictureGrid /> : <Typography sx={{ fontWeight: 700 }}>{t('no-media')}</Typography>}
      </div>
    </FullScreenOverlayPage>
  );
}
