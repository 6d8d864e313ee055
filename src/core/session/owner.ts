import { connection } from '../connection/serverUrls';
import { appStore } from '../store/appStore';

/**
 * A text that stands for the signed-in user and his server: on another one the same numbers mean other users and
 * customers. Offline it is the same. What began for one owner must not go on for the next: compare it with what it was.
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
