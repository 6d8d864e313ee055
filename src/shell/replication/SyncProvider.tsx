/*
 * Links the host's synchronisation to React. With a host bridge it makes one replication, passes
 * the host's window messages to it and offers its actions through a context. Without one, the
 * context holds actions that do nothing, with `otsyncAvailable` false.
 */
import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { hostBridge } from '../../core/connection/hostBridge';
import { appStore } from '../../core/store/appStore';
import { createReplication } from './run/replication';
import { parseSyncMessage } from './run/syncMessages';
import { readSyncOutcome } from './run/syncOutcome';
import { synchroEnded } from './run/syncSlice';

/** The actions that install, activate and synchronise the tablet's local database. */
export type Sync = Omit<ReturnType<typeof createReplication>, 'handle'> & { otsyncAvailable: boolean };

const nothing = () => {};

const syncContextStub: Sync = {
  otsyncAvailable: false,
  install: nothing,
  synchronize: nothing,
  abort: nothing,
  retry: nothing,
};

/**
 * The stub is also the default, so `useSync` works in a component that has no provider above it.
 */
const SyncContext = createContext(syncContextStub);

export const useSync = () => useContext(SyncContext);

/** Gives all screens `useSync`. Stands above them, so that a synchronisation is followed wherever the user goes. */
export function SyncProvider({ children }: { children: ReactNode }) {
  // The initialiser keeps one replication across renders. It remembers the task under way, which
  // `retry` needs.
  const [replication] = useState(() => hostBridge && { ...createReplication(hostBridge), otsyncAvailable: true });

  useEffect(() => {
    if (!replication) return;
    // Restores the outcome of the last run before the listener is attached, so it cannot overwrite
    // what a new message reports.
    appStore.dispatch(synchroEnded(readSyncOutcome()));
    const listen = (event: MessageEvent) => {
      // The window can receive messages of other senders; what the parser does not recognise is
      // dropped.
      const message = parseSyncMessage(event);
      if (message) void replication.handle(message);
    };
    window.addEventListener('message', listen);
    console.info('OTSync : attach message event listener');
    return () => {
      window.removeEventListener('message', listen);
      console.info('OTSync : detach message event listener');
    };
  }, [replication]);

  return <SyncContext value={replication ?? syncContextStub}>{children}</SyncContext>;
}
