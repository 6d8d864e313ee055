import { Listeners } from '../store/Listeners';
import { notify } from './notify';

/** What covers the page now: each entry belongs to its task, and to the screen on which that began. */
const covers = new Set<{ isSeeThrough: boolean }>();
const listeners = new Listeners();

function addCover(isSeeThrough: boolean) {
  const cover = { isSeeThrough };
  const { pathname } = window.location;
  covers.add(cover);
  listeners.tell();
  return {
    /** The address tells before React does, when a failed request has led to the service page or signed out. */
    isOn: () => covers.has(cover) && window.location.pathname === pathname,
    uncover: () => {
      if (covers.delete(cover)) listeners.tell();
    },
  };
}

/** Covers the screen on display, white or see-through. Gives what takes this cover away, and no other. */
export const coverScreen = (isSeeThrough = false): (() => void) => addCover(isSeeThrough).uncover;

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
 * wherever he is by then, and gives nothing, so whatever follows a success belongs into the task. A task that leads to
 * another screen asks `isWaiting` first: false once the user has left, also when he has come back to the same address.
 */
export async function runWithOverlay<T>(
  task: (isWaiting: () => boolean) => Promise<T>,
  seeThrough = false,
): Promise<T | undefined> {
  const cover = addCover(seeThrough);
  try {
    return await task(cover.isOn);
  } catch (failure) {
    notify('error', failure);
    return undefined;
  } finally {
    cover.uncover();
  }
}
