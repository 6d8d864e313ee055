/** What the native app around the page offers. Its script runs before the app's code; a plain browser has none. */
export interface HostBridge {
  GetVariable(varName: string): Promise<string | null | undefined>;
  SetVariable(varName: string, varValue: string): Promise<unknown>;
  /** The token under which the device receives push messages for this subscriber. */
  GetFirebaseToken(subscriberId: string): Promise<string>;
}

export const hostBridge = (globalThis as { OrlaDisconnected?: HostBridge }).OrlaDisconnected;

export const hasHostBridge = hostBridge !== undefined;
