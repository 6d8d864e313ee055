import { hasHostBridge } from '../../core/connection/hostBridge';
import { useConnectionManager, useConnectionMode } from '../../core/connection/useConnection';

const isThere = (...addresses: (string | null | undefined)[]) => addresses.some((text) => text && text !== 'null');

/** The address still to be set: inside the host nobody can sign in without the one that the connection mode needs. */
export function useMissingAddress(): 'server' | 'sync' | null {
  const manager = useConnectionManager();
  const mode = useConnectionMode();
  if (!hasHostBridge || !manager) return null;

  if ((localStorage.getItem('app-mode') ?? mode) === 'offline') {
    return isThere(manager.syncUrl, localStorage.getItem('tcp-address')) ? null : 'sync';
  }
  return isThere(manager.serverUrl, localStorage.getItem('server-url')) ? null : 'server';
}
