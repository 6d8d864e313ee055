import Alert from '@mui/material/Alert';
import { useTranslation } from 'react-i18next';
import type { AddMediaControl } from '../../../content/media/adding/AddMediaControl';
import { MediaGrid } from '../../../content/media/grid/MediaGrid';
import type { MediaRecord } from '../../../content/media/mediaRecord';
import { StampedConfirmDialog } from '../../../controls/dialogs/ConfirmDialogs';
import { fileToDataUrl } from '../../../core/files/files';
import type { FormPhoto, PhotoForm } from './usePhotoForm';

type Form = Omit<PhotoForm<object, unknown>, 'setFields'>;

/** Says that the record is saved but some of its photos are not, and asks before dropping them. */
export function UnsentPhotos({ form }: { form: Form }) {
  const { t } = useTranslation();
  const count = form.photos.length;
  if (!form.saved || form.isSending || count === 0) return null;
  return (
    <>
      <Alert ref={bringIntoView} severity="warning" sx={{ margin: '0.5rem 0', scrollMargin: '6rem' }}>
        <strong>{t('unsent-photos', { count })}</strong>
        <div>{form.failure?.message}</div>
      </Alert>
      <StampedConfirmDialog
        {...form.question}
        title={t('unsent-photos-question')}
        text={t('be-careful-this-step-cant-be-undone')}
        confirmBtnColor="--action"
      />
    </>
  );
}

const bringIntoView = (notice: HTMLElement | null) => notice?.scrollIntoView({ block: 'nearest' });

const asMedia = ({ file, dataUrl, comment, dtbId, dcclaUid }: FormPhoto): MediaRecord => ({
  '@rel': 'media',
  'doc-description': comment,
  'dccla-dtb-id': dtbId,
  'dccla-uid': dcclaUid,
  imageUrl: dataUrl,
  imageThumbnailUrl: dataUrl,
  file,
});

/** The photos of a new claim or ticket, which are sent once that is saved. */
export function WaitingPhotos({ form }: { form: Form }) {
  const remove = ({ file }: MediaRecord) => {
    const photo = form.photos.find((one) => one.file === file);
    if (photo) form.removePhoto(photo);
  };
  return (
    <>
      <UnsentPhotos form={form} />
      <MediaGrid mediaList={form.photos.map(asMedia)} noCategory onDelete={remove} />
    </>
  );
}

/** Makes the `onSubmit` of `AddMediaControl` for a record that does not exist yet: it keeps the photo in the form. */
export const keepIn =
  (form: Form): Parameters<typeof AddMediaControl>[0]['onSubmit'] =>
  async (file, comment, dtbId, dcclaUid) =>
    form.addPhoto({
      file,
      dataUrl: await fileToDataUrl(file),
      comment,
      dtbId: Number(dtbId),
      dcclaUid: Number(dcclaUid),
    });
