/*
 * Asks the host once a second how its automatic synchronisation stands, and gives the answer as
 * React state. Each component that uses the hook has a timer of its own.
 */
import { useEffect, useState } from 'react';
import { hostBridge } from '../../core/connection/hostBridge';
import { logError } from '../../core/server/envelope';

/** Whether the host synchronises by itself, and whether it reaches its server right now. */
export type AutoSyncState = 'manual' | 'connected' | 'disconnected';

const READING_MS = 1000;

async function readAutoSyncState(): Promise<AutoSyncState> {
  if (!hostBridge) return 'manual';
  const isEnabled = await hostBridge.IsAutoSyncEnabled();
  const isConnected = await hostBridge.IsAutoSyncConnected();
  // Being switched off outweighs the connection: a host that is connected but not enabled is
  // "manual".
  if (!isEnabled) return 'manual';
  return isConnected ? 'connected' : 'disconnected';
}

export function useAutoSyncState(): AutoSyncState {
  const [state, setState] = useState<AutoSyncState>('manual');

  useEffect(() => {
    let isShown = true;
    let timer: ReturnType<typeof setInterval> | undefined;
    const read = async () => setState(await readAutoSyncState());
    const readAgain = () => void read().catch(logError);

    // The failure is caught before `then`, so the timer starts even when the first reading fails.
    void read()
      .catch(logError)
      .then(() => {
        // The component may go during the first reading. Without this check a timer would start
        // after the cleanup, and nothing would clear it.
        if (isShown) timer = setInterval(readAgain, READING_MS);
      });
    return () => {
      isShown = false;
      clearInterval(timer);
    };
  }, []);

  return state;
}
