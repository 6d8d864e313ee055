import { connection } from '../connection/serverUrls';
import { appStore } from '../store/appStore';

/**
 * The user who is signed in, with his server: another one has other users, and other customers under the same numbers.
 * Offline he is the same. What began for one owner must not go on for the next: compare this with what it was.
 */
export const currentOwner = (): string => `${connection.serverUrl} ${appStore.getState().user.usrUid}`;

/** Waits until this owner is signed in, which may never be. */
export function untilBack(owner: string): Promise<void> {
  const isBack = () => appStore.getState().auth.token !== null && currentOwner() === owner;
  return new Promise((resolve) => {
    if (isBack()) return resolve();
    const stop = appStore.subscribe(() => {
      if (!isBack()) return;
      stop();
      resolve();
    });
  });
}
