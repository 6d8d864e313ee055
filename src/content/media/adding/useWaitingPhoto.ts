import { useEffect, useId, useSyncExternalStore } from 'react';
import { useDraftForm } from '../../../core/page/useDraftForm';
import { Listeners } from '../../../core/store/Listeners';
import type { CompressedPicture } from './compressPickedImage';

/** A photo between the camera and the server. It cannot be taken again, so only "cancel" gives it up. */
export interface WaitingPhoto extends CompressedPicture {
  comment: string;
  /** The ids of its theme; empty texts for none. */
  dtbId: string;
  dcclaUid: string;
  isMain: boolean;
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
  const { typed, change, ...form } = useDraftForm<WaitingPhoto>(name, {
    end: () => undefined,
    isNew: true,
    overlay: 'none',
    showsFailure: true,
  });
  return {
    ...form,
    photo: typed.file && (typed as WaitingPhoto),
    isFirstControl: useIsFirstControl(name),
    change,
  };
}
