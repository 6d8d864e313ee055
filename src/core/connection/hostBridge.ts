import type { HostBridge } from '../../host/bridge';

export type { HostBridge };

/**
 * Calls to the native tablet app around the page; undefined in a browser. The host defines them before the app's code
 * runs.
 */
export const hostBridge = (globalThis as { OrlaDisconnected?: HostBridge }).OrlaDisconnected;

export const hasHostBridge = hostBridge !== undefined;
