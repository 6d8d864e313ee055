import { useState } from 'react';
import type { CompressedPicture } from '../../../content/media/adding/compressPickedImage';
import { useDraftForm } from '../../../core/page/useDraftForm';
import type { FormEnd } from '../../../core/page/useSending';
import { draftNamed, forgetDrafts } from '../../../core/store/drafts';

/** A photo that is sent once its record is saved. */
export interface FormPhoto extends CompressedPicture {
  comment?: string;
  /** Together with `dcclaUid` the photo's theme. Both are 0 without one. */
  dtbId?: number;
  dcclaUid?: number;
}

/** What the draft of a photo form holds besides the fields. */
export interface WaitingPhotos<Saved> {
  /** The unsent photos, the newest first. Each is removed as soon as the server has it. */
  photos: FormPhoto[];
  /** The record as the server has saved it. From then on only photos are sent. */
  saved: Saved;
}

interface PhotoFormSteps<Fields, Saved> extends Pick<FormEnd<Saved>, 'end' | 'overlay'> {
  save: (fields: Partial<Fields>) => Promise<Saved>;
  upload: (photo: FormPhoto, saved: Saved) => Promise<unknown>;
}

export type PhotoForm<Fields extends object, Saved> = ReturnType<typeof usePhotoForm<Fields, Saved>>;

/** The state of a form that collects photos before their record exists: a new claim or ticket, or a comment. */
export function usePhotoForm<Fields extends object, Saved>(name: string, steps: PhotoFormSteps<Fields, Saved>) {
  type Draft = Partial<WaitingPhotos<Saved>>;
  const [isAsking, setIsAsking] = useState(false);
  const form = useDraftForm<WaitingPhotos<Saved>, Saved>(name, {
    ...steps,
    isNew: true,
    // Once the record is saved, `UnsentPhotos` shows the failure beside the photos.
    showsFailure: draftNamed<Draft>(name).read()?.saved !== undefined,
  });
  const { photos = [], saved, ...others } = form.typed;
  const fields = others as Partial<Fields>;

  const changePhotos = (change: (old: FormPhoto[]) => FormPhoto[]) =>
    form.change((old) => {
      const changed = change(old.photos ?? []);
      return { photos: changed.length > 0 ? changed : undefined };
    });
  const removePhoto = (photo: FormPhoto) => changePhotos((all) => all.filter((one) => one !== photo));

  const send = () =>
    form.send(async () => {
      const record = saved ?? (await steps.save(fields));
      form.change({ saved: record });
      const uploads = photos.map(async (photo) => {
        await steps.upload(photo, record);
        removePhoto(photo);
      });
      // Lets every upload end before the first failure is thrown.
      await Promise.allSettled(uploads);
      await Promise.all(uploads);
      return record;
    });

  const finish = () => {
    setIsAsking(false);
    forgetDrafts(name);
    steps.end(saved);
  };

  return {
    isSending: form.isSending,
    failure: form.failure,
    fields,
    photos,
    saved,
    isStarted: Object.keys(form.typed).length > 0,
    isLocked: saved !== undefined || form.isSending,
    setFields: (changes: Partial<Fields>) => form.change(changes as Draft),
    addPhoto: (photo: FormPhoto) => changePhotos((all) => [photo, ...all]),
    removePhoto,
    send,
    cancel: () => (saved && photos.length > 0 ? setIsAsking(true) : finish()),
    /** Props for the dialog that asks whether to drop the unsent photos. */
    question: { $open: isAsking, setOpen: setIsAsking, confirmAction: finish },
  };
}
