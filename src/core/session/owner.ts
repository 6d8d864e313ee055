import { connection } from '../connection/serverUrls';
import { appStore } from '../store/appStore';

/**
 * Names the signed-in user and his server, where the same numbers stand for other users and customers than elsewhere.
 * The same online and offline. Compare it with its earlier value: what began for one owner must not go on for the next.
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
