import { useCallback, useEffect, useState, useSyncExternalStore } from 'react';
import { type ConnectionManager, getConnectionManager } from './connectionManager';
import type { ConnectionMode } from './serverUrls';

/** The connection manager; undefined at first, while it waits for the native app's answer. */
export function useConnectionManager(): ConnectionManager | undefined {
  const [manager, setManager] = useState<ConnectionManager>();
  useEffect(() => {
    void getConnectionManager().then(setManager);
  }, []);
  return manager;
}

/** The connection's mode; "online" until the manager is there. */
export function useConnectionMode(): ConnectionMode {
  const manager = useConnectionManager();
  const subscribe = useCallback(
    (listener: () => void) => {
      manager?.addModeListener(listener);
      return () => manager?.removeModeListener(listener);
    },
    [manager],
  );
  return useSyncExternalStore(subscribe, () => manager?.mode ?? 'online');
}
