import { styled } from '@mui/material/styles';
import { type ChangeEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { AddMediaButton } from '../../../content/media/adding/AddMediaButton';
import { type CompressedPicture, compressPickedImage } from '../../../content/media/adding/compressPickedImage';
import { InPageCamera } from '../../../content/media/camera/InPageCamera';
import { RemovePictureButton } from '../../../content/media/grid/RemovePictureButton';
import type { MediaRecord } from '../../../content/media/mediaRecord';
import { useMediaUrls } from '../../../content/media/useMediaUrls';
import { FallbackImage } from '../../../controls/pictures/FallbackImage';
import { takeChosenFiles } from '../../../core/files/files';
import { isWindows } from '../../../core/page/environment';

export const CommentTiles = styled('ul')(({ theme }) => ({
  display: 'grid',
  gridTemplateColumns: 'repeat(2, minmax(0, 1fr))',
  gap: '0.5rem',
  margin: '0.5rem 0',
  padding: 0,
  listStyle: 'none',
  '&:empty': { display: 'none' },
  [theme.breakpoints.up('sm')]: { gridTemplateColumns: 'repeat(3, minmax(0, 1fr))' },
}));

export function CommentTile({ media, remove }: { media: MediaRecord; remove?: () => void }) {
  const { t } = useTranslation();
  const { imageThumbnailUrl = '' } = useMediaUrls(media);
  return (
    <li style={{ position: 'relative' }} data-testid="comment-picture">
      <FallbackImage src={imageThumbnailUrl} containerHeight="150px" style={{ borderRadius: 5 }} />
      {remove && <RemovePictureButton label={`${t('delete')} : ${t('media-singular')}`} remove={remove} />}
    </li>
  );
}

/** Takes a picture for a comment from camera or gallery. No preview asks for its text, because the comment is that. */
export function CommentPictureButton({ onPicture }: { onPicture: (picture: CompressedPicture) => void }) {
  const [isCameraOpen, setIsCameraOpen] = useState(false);
  const gallery = useRef<HTMLInputElement>(null);
  const camera = useRef<HTMLInputElement>(null);

  async function take(file: File | undefined) {
    const picture = await compressPickedImage(file);
    if (picture) onPicture(picture);
  }
  const takePicked = ({ target }: ChangeEvent<HTMLInputElement>) => void take(takeChosenFiles(target)[0]);

  return (
    <>
      <input ref={gallery} type="file" hidden accept="image/png,image/jpeg,image/gif" onChange={takePicked} />
      <input ref={camera} type="file" hidden accept=".jpg,.jpeg,.png" capture="environment" onChange={takePicked} />
      <AddMediaButton
        isIcon
        openGallery={() => gallery.current?.click()}
        openCamera={() => (isWindows() ? setIsCameraOpen(true) : camera.current?.click())}
      />
      <InPageCamera openCamera={isCameraOpen} setOpenCamera={setIsCameraOpen} onLoadCapture={take} />
    </>
  );
}
