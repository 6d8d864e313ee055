import { useEffect, useId, useSyncExternalStore } from 'react';
import { logError } from '../../../core/server/envelope';
import { failureText } from '../../../core/server/failureKinds';
import { draftNamed, useDraft } from '../../../core/store/drafts';
import { Listeners } from '../../../core/store/Listeners';
import type { CompressedPicture } from './compressPickedImage';

/** A photo between the camera and the server. It cannot be taken again, so only "cancel" gives it up. */
export interface WaitingPhoto extends CompressedPicture {
  comment: string;
  /** The ids of its theme; empty texts for none. */
  dtbId: string;
  dcclaUid: string;
  isMain: boolean;
  /** Kept with the photo: who leaves during the upload and comes back must not send it a second time. */
  isSending?: boolean;
  /** Why the last upload failed. */
  failure?: string;
}

/** The controls on the page, oldest first. */
let controls: { id: string; name: string }[] = [];
const listeners = new Listeners();

function setControls(changed: typeof controls) {
  controls = changed;
  listeners.tell();
}

/** A screen may hold two controls for one record, a button and a dial: only one of them shows the preview. */
function useIsFirstControl(name: string): boolean {
  const id = useId();
  useEffect(() => {
    setControls([...controls, { id, name }]);
    return () => setControls(controls.filter((control) => control.id !== id));
  }, [id, name]);
  return useSyncExternalStore(listeners.subscribe, () => controls.find((control) => control.name === name)?.id === id);
}

/** The photo that waits for the record `draftOf`, whichever way the user left its screen meanwhile. */
export function useWaitingPhoto(draftOf: string) {
  const name = `${draftOf}/photo`;
  const { draft: photo, change, forget } = useDraft<WaitingPhoto | undefined>(name, undefined);
  const { read } = draftNamed<WaitingPhoto>(name);
  const edit = (changes: Partial<WaitingPhoto>) => change((old) => old && { ...old, ...changes });

  /** Nothing is sent again by itself: the upload may have arrived though its answer did not. */
  async function send(upload: (photo: WaitingPhoto) => unknown) {
    const waiting = read();
    if (!waiting || waiting.isSending) return;
    edit({ isSending: true, failure: undefined });
    try {
      await upload(waiting);
      forget();
    } catch (failure) {
      logError(failure);
      edit({ isSending: false, failure: failureText(failure) });
    }
  }

  return {
    photo,
    isFirstControl: useIsFirstControl(name),
    keep: (taken: WaitingPhoto) => change(() => taken),
    edit,
    send,
    giveUp: forget,
  };
}
