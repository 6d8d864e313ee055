import type { HostAnswer } from '../../src/host/bridge';
import { readDevice, writeDevice } from './device';
import { keepFile, takeOverDownloads } from './downloads';
import { cancelRun, install, synchronise } from './replicationRuns';

type Values = Record<string, string>;

/**
 * Stands in for the native tablet app around the page. It runs in the page, before the app's code, and keeps its state
 * in the browser's storage: each browser profile is a tablet of its own.
 */
const { port1: port, port2: portOfPage } = new MessageChannel();

/** Refuses an offline sign-in as long as the tablet has no finished and activated database. */
function refuseSignIn(url: string): HostAnswer | undefined {
  const { database } = readDevice();
  const isOffline = localStorage.getItem('app-mode') === 'offline';
  if (!isOffline || database === 'active' || new URL(url).pathname !== '/v1.1/token') return undefined;
  const body = JSON.stringify(database === 'inactive' ? { mode: 'Activation' } : {});
  return { status: 412, headers: { 'Content-Type': 'application/json' }, body: btoa(body) };
}

async function post({ url = '', headers = '{}', body }: Values): Promise<HostAnswer | null> {
  const refusal = refuseSignIn(url);
  if (refusal) return refusal;
  try {
    const answer = await fetch(url, { method: 'POST', headers: JSON.parse(headers), body });
    const bytes = new Uint8Array(await answer.arrayBuffer());
    return {
      status: answer.status,
      headers: Object.fromEntries(answer.headers),
      body: btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join('')),
    };
  } catch {
    return null;
  }
}

const report = (type: number, prompt: string | number = '') =>
  port.postMessage(JSON.stringify({ uid: '-1', type, prompt, id: '' }));

const operations: Record<string, (values: Values) => unknown> = {
  GetVariable: ({ varName = '' }) => readDevice().variables[varName] ?? '',
  SetVariable: ({ varName = '', varValue = '' }) =>
    writeDevice({ variables: { ...readDevice().variables, [varName]: varValue } }),
  GetVersion: () => '5.2.0',
  IsAutoSyncEnabled: () => true,
  IsAutoSyncConnected: () => navigator.onLine,
  GetFirebaseToken: ({ subscriberId }) => `sample-device-of-${subscriberId}`,
  AndroidPost: post,
  SaveBlobToFile: keepFile,
  Install: ({ user = '', password = '' }) => install(report, user, password),
  Synchronise: () => synchronise(report),
  CancelSync: () => cancelRun(report),
};

port.onmessage = async ({ data }) => {
  const { function: name, uid, ...values } = JSON.parse(data);
  const result = await operations[name]?.(values);
  // Replication commands are answered by their reports alone.
  if (uid !== -1) port.postMessage(JSON.stringify({ uid, data: result }));
};

if (localStorage.getItem('app-mode') === null) localStorage.setItem('app-mode', 'offline');
takeOverDownloads();
window.postMessage('', window.location.origin, [portOfPage]);
