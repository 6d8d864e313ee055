/** The interface of the native app around the page: the global `OrlaDisconnected`. */
export interface HostBridge {
  /** The id of the next request. */
  uid: number;
  /** Resolves when the host has handed over its port; requests wait for it. */
  portReady: Promise<void>;
  port?: MessagePort;
  GetData(url: string, headers: string, body: string): Promise<unknown>;
  PostData(url: string, headers: string, body: string): Promise<unknown>;
  /** Sends a POST through the host: the page's own requests lose their bodies on the way to the host's server. */
  AndroidPost(url: string, headers: string, body: string): Promise<HostAnswer | null | undefined>;
  /** Updates the local database. Like the next two it reports by messages to the window; its promise never settles. */
  Synchronise(): Promise<never>;
  Install(user: string, password: string): Promise<never>;
  CancelSync(): Promise<never>;
  SetVariable(varName: string, varValue: string): Promise<unknown>;
  GetVariable(varName: string): Promise<string | null | undefined>;
  /** The version of the host's native library. */
  GetVersion(): Promise<string | null | undefined>;
  IsAutoSyncEnabled(): Promise<boolean>;
  IsAutoSyncConnected(): Promise<boolean>;
  /** The token under which the device receives push messages for this subscriber. */
  GetFirebaseToken(subscriberId: string): Promise<string>;
}

export interface HostAnswer {
  status: number;
  headers?: Record<string, string>;
  /** The answer's bytes in base64. */
  body?: string;
}

interface Waiting {
  resolve: (data: never) => void;
  reject: (reason: unknown) => void;
}

/** Requests on their way, oldest first. */
const waiting = new Map<unknown, Waiting>();

/** The `uid` by which the host marks replication messages. They are passed on to the listeners of the window. */
const UNASKED = '-1';
/** The `uid` of a command, which gets no reply. */
const COMMAND = -1;

function receive({ data }: MessageEvent<string>) {
  let message: { uid?: unknown; data?: unknown } | null;
  try {
    message = JSON.parse(data);
  } catch (error) {
    for (const { reject } of waiting.values()) reject(error);
    waiting.clear();
    return;
  }
  if (message?.uid === UNASKED) {
    window.postMessage(JSON.stringify(message), window.location.origin);
    return;
  }
  // A reply without an id ends the request that has waited longest.
  const uid = message?.uid || waiting.keys().next().value;
  const request = waiting.get(uid);
  waiting.delete(uid);
  if (message?.uid) request?.resolve(message.data as never);
  else request?.reject(new Error('No uid in webview response'));
}

const post = (message: object) => bridge.port?.postMessage(JSON.stringify(message));

async function ask<T>(name: string, values: object = {}): Promise<T> {
  await bridge.portReady;
  const uid = bridge.uid++;
  return new Promise<T>((resolve, reject) => {
    waiting.set(uid, { resolve, reject });
    post({ function: name, ...values, uid });
  });
}

async function command(name: string, values: object = {}): Promise<never> {
  await bridge.portReady;
  bridge.uid++;
  post({ function: name, ...values, uid: COMMAND });
  return new Promise<never>(() => {});
}

const bridge: HostBridge = {
  uid: 1,
  portReady: new Promise((ready) => {
    window.addEventListener('message', function takePort({ source, ports: [port] }) {
      // Passwords travel over this port, so it may not come from another window.
      if (!port || (source && source !== window)) return;
      window.removeEventListener('message', takePort);
      bridge.port = port;
      port.onmessage = receive;
      ready();
    });
  }),
  GetData: (url, headers, body) => ask('GetData', { url, headers, body }),
  PostData: (url, headers, body) => ask('PostData', { url, headers, body }),
  AndroidPost: (url, headers, body) => ask('AndroidPost', { url, headers, body }),
  Synchronise: () => command('Synchronise'),
  Install: (user, password) => command('Install', { user, password }),
  CancelSync: () => command('CancelSync'),
  SetVariable: (varName, varValue) => ask('SetVariable', { varName, varValue }),
  GetVariable: (varName) => ask('GetVariable', { varName }),
  GetVersion: () => ask('GetVersion'),
  IsAutoSyncEnabled: () => ask('IsAutoSyncEnabled'),
  IsAutoSyncConnected: () => ask('IsAutoSyncConnected'),
  GetFirebaseToken: (subscriberId) => ask('GetFirebaseToken', { subscriberId }),
};

/** Lets the host save a file that the page has made. */
async function SaveBlobToFile(blobUrl: string, filename: string, mimetype: string) {
  if (!blobUrl) return;
  const blob = await (await fetch(blobUrl)).blob();
  const reader = new FileReader();
  reader.onload = () => {
    const address = String(reader.result);
    const content = address.slice(address.indexOf(',') + 1);
    void ask('SaveBlobToFile', { content, filename, mimetype });
  };
  reader.readAsDataURL(blob);
}

Object.assign(window, { OrlaDisconnected: bridge, SaveBlobToFile });
