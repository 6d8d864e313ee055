import { useEffect, useId, useSyncExternalStore } from 'react';
import { useDraftForm } from '../../../core/page/useDraftForm';
import { Listeners } from '../../../core/store/Listeners';
import type { CompressedPicture } from './compressPickedImage';

/** A photo that is taken but not stored yet. It cannot be taken again, so only "cancel" discards it. */
export interface WaitingPhoto extends CompressedPicture {
  comment: string;
  /** The ids of the photo's theme; both are empty when it has none. */
  dtbId: string;
  dcclaUid: string;
  isMain: boolean;
}

/** The `AddMediaControl`s on the page, oldest first. */
let controls: { id: string; name: string }[] = [];
const listeners = new Listeners();

function setControls(changed: typeof controls) {
  controls = changed;
  listeners.tell();
}

/** True for one control per record: a screen may hold two, a button and a dial, but only one shows the preview. */
function useIsFirstControl(name: string): boolean {
  const id = useId();
  useEffect(() => {
    setControls([...controls, { id, name }]);
    return () => setControls(controls.filter((control) => control.id !== id));
  }, [id, name]);
  return useSyncExternalStore(listeners.subscribe, () => controls.find((control) => control.name === name)?.id === id);
}

/** The photo that is taken for the record `draftOf` but not stored yet. It is still there when the user comes back. */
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
