import { useState } from 'react';
import type { CompressedPicture } from '../../../content/media/adding/compressPickedImage';
import { logError } from '../../../core/server/envelope';
import { failureText } from '../../../core/server/failureKinds';
import { draftNamed, useDraft } from '../../../core/store/drafts';

/** A photo that waits for its record. */
export interface FormPhoto extends CompressedPicture {
  comment?: string;
  /** Its theme; 0 for none. */
  dtbId?: number;
  dcclaUid?: number;
}

export interface PhotoFormDraft<Fields, Saved> {
  /** Only what the user has set. */
  fields: Partial<Fields>;
  /** The newest first. One leaves when the server has it. */
  photos: FormPhoto[];
  /** The record, once the server has it: it is never sent again. */
  saved?: Saved;
  /** Kept here: who leaves while it goes out and comes back must not send it a second time. */
  isSending?: boolean;
  /** Why photos did not go. */
  failure?: string;
}

interface PhotoFormSteps<Fields, Saved> {
  save: (fields: Partial<Fields>) => Promise<Saved>;
  upload: (photo: FormPhoto, saved: Saved) => Promise<unknown>;
  /** The form is over: with its record, or given up before there was one. */
  end: (saved: Saved | undefined) => void;
}

export type PhotoForm<Fields extends object, Saved> = ReturnType<typeof usePhotoForm<Fields, Saved>>;

const blank = { fields: {}, photos: [] };

const isBlank = ({ fields, photos, saved, isSending }: PhotoFormDraft<object, unknown>) =>
  !saved && !isSending && photos.length === 0 && Object.values(fields).every((value) => value === undefined);

/** A form that collects photos before their record exists: a new claim or ticket, a comment. */
export function usePhotoForm<Fields extends object, Saved>(name: string, steps: PhotoFormSteps<Fields, Saved>) {
  type Draft = PhotoFormDraft<Fields, Saved>;
  const { draft, change, forget } = useDraft<Draft>(name, blank);
  const { read } = draftNamed<Draft>(name);
  const [isAsking, setIsAsking] = useState(false);

  const patch = (changesOf: (old: Draft) => Partial<Draft>) =>
    change((old) => {
      const changed = { ...old, ...changesOf(old) };
      return isBlank(changed) ? blank : changed;
    });
  const removePhoto = (photo: FormPhoto) => patch(({ photos }) => ({ photos: photos.filter((one) => one !== photo) }));

  function finish() {
    const saved = read()?.saved;
    setIsAsking(false);
    forget();
    steps.end(saved);
  }

  async function upload(photo: FormPhoto, saved: Saved) {
    try {
      await steps.upload(photo, saved);
      removePhoto(photo);
    } catch (failure) {
      logError(failure);
      patch(() => ({ failure: failureText(failure) }));
    }
  }

  /** Rejects when the record could not be saved. Photos that did not go stay, and the form with them. */
  async function send() {
    const { fields, photos, saved: earlier, isSending }: Draft = read() ?? blank;
    if (isSending) return;
    patch(() => ({ isSending: true, failure: undefined }));
    try {
      const saved = earlier ?? (await steps.save(fields));
      patch(() => ({ saved }));
      await Promise.all(photos.map((photo) => upload(photo, saved)));
    } finally {
      patch(() => ({ isSending: false }));
    }
    if (read()?.photos.length === 0) finish();
  }

  return {
    ...draft,
    isStarted: draft !== blank,
    isLocked: Boolean(draft.saved || draft.isSending),
    setFields: (changes: Partial<Fields>) => patch(({ fields }) => ({ fields: { ...fields, ...changes } })),
    addPhoto: (photo: FormPhoto) => patch(({ photos }) => ({ photos: [photo, ...photos] })),
    removePhoto,
    send,
    cancel: () => (draft.saved && draft.photos.length > 0 ? setIsAsking(true) : finish()),
    /** Whether to go on without the photos that did not go. */
    question: { $open: isAsking, setOpen: setIsAsking, confirmAction: finish },
  };
}
