import { Listeners } from '../store/Listeners';
import { notify } from './notify';

/** Each belongs to its task, and to the screen on which that began. */
const covers = new Set<{ isSeeThrough: boolean }>();
const listeners = new Listeners();

/** Covers the screen on display, white or see-through. Gives what takes this cover away, and no other. */
export function coverScreen(isSeeThrough = false): () => void {
  const cover = { isSeeThrough };
  covers.add(cover);
  listeners.tell();
  return () => {
    if (covers.delete(cover)) listeners.tell();
  };
}

/** What the shell draws the overlay from. */
export const overlaySource = {
  subscribe: listeners.subscribe,
  read: () => covers.size > 0 && ([...covers].some(({ isSeeThrough }) => isSeeThrough) ? 'see-through' : 'white'),
  /** Who leaves by the device's back key finds the next screen free; what he left goes on. */
  leaveScreen: () => {
    covers.clear();
    listeners.tell();
  },
};

/**
 * Runs what the user has to wait for under the loading overlay, which ends on every path. A failure is told in a toast,
 * wherever he is by then, and gives nothing, so whatever follows a success belongs into the task.
 */
export async function runWithOverlay<T>(task: () => Promise<T>, seeThrough = false): Promise<T | undefined> {
  const uncover = coverScreen(seeThrough);
  try {
    return await task();
  } catch (failure) {
    notify('error', failure);
    return undefined;
  } finally {
    uncover();
  }
}
