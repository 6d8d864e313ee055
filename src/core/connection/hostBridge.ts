import type { HostBridge } from '../../host/bridge';

export type { HostBridge };

/** The native app around the page, when there is one: its script runs before the app's code. */
export const hostBridge = (globalThis as { OrlaDisconnected?: HostBridge }).OrlaDisconnected;

export const hasHostBridge = hostBridge !== undefined;
