import type { HostBridge } from '../../host/bridge';

export type { HostBridge };

/** The native app around the page; undefined in a browser. Its script runs before the app's code. */
export const hostBridge = (globalThis as { OrlaDisconnected?: HostBridge }).OrlaDisconnected;

export const hasHostBridge = hostBridge !== undefined;
