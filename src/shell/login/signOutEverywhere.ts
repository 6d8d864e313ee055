import { useEffect } from 'react';
import { useLocation } from 'react-router';
import { connection } from '../../core/connection/serverUrls';
import { apiClient } from '../../core/server/apiClient';
import { noteForgotten, signedInAs } from '../../core/session/credentialStore';
import { endServerSession } from '../../core/session/logout';
import { appStore } from '../../core/store/appStore';

/** Tells the other tabs of this browser whose user signs out. */
const signOuts = new BroadcastChannel('sign-outs');

/** The user and his server. By his name, since a tab that is still signing him in does not know his number yet. */
const ownUser = () => `${connection.serverUrl} ${signedInAs()}`;

/** Signs the user out, in his other tabs too: on a shared device, a colleague would go on there in his name. */
export function signOutEverywhere(): void {
  signOuts.postMessage(ownUser());
  apiClient.go('/logout');
}

const tokenInUse = () => appStore.getState().auth.token;

/** Signs the user out of this tab when he signs out in another one. */
export function useSignOutElsewhere(): void {
  const isPlanogramOpen = useLocation().pathname.startsWith('/planogram/');
  useEffect(() => {
    let endedToken: string | null = null;
    signOuts.onmessage = ({ data }) => {
      if (data !== ownUser()) return;
      const token = tokenInUse();
      // A tab that is still signing him in may keep his password only now, and forgets it by itself.
      if (token) noteForgotten();
      if (!token || !isPlanogramOpen) return apiClient.go('/logout');
      // The planogram stays until he leaves it, so that it can still be saved, but only with the password.
      endedToken = token;
      void endServerSession(token);
    };
    return () => {
      if (endedToken && endedToken === tokenInUse()) apiClient.go('/logout');
    };
  }, [isPlanogramOpen]);
}
