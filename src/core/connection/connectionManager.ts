import { apiClient } from '../server/apiClient';
import { logError } from '../server/envelope';
import { hostBridge } from './hostBridge';
import { type ConnectionMode, connection, serverUrls } from './serverUrls';

type ModeListener = (mode: ConnectionMode) => void;

export const embeddedServerPath = '/VaZevurevo';

function parseConnectionMode(text: string): ConnectionMode {
  if (text === 'online' || text === 'offline') return text;
  throw new Error(`connexion mode invalid : ${text}`);
}

/** Reads the address that the host keeps. The page's own copy stands in for an answer that cannot be read. */
async function readSyncUrl(): Promise<string> {
  try {
    return (await hostBridge?.GetVariable('tcp-address')) || '';
  } catch (error) {
    logError(error);
    return localStorage.getItem('tcp-address') ?? '';
  }
}

/** How the app reaches its server. Every change is kept for the next start, and counts for the next request. */
export class ConnectionManager {
  /** The address of the host's replication service. */
  syncUrl = '';
  /** True once the app uses the embedded server, until the page is closed: `apiUrl` then has no version. */
  private embedded = false;
  private readonly modeListeners = new Set<ModeListener>();

  static async create() {
    const manager = new ConnectionManager();
    const storedMode = localStorage.getItem('app-mode');
    try {
      if (storedMode !== null) connection.mode = parseConnectionMode(storedMode);
    } catch (error) {
      console.error('Could not read connexion mode : %s', error);
    }
    connection.serverUrl = localStorage.getItem('server-url') ?? '';
    manager.syncUrl = await readSyncUrl();
    return manager;
  }

  get mode() {
    return connection.mode;
  }
  /** The server's address, without a slash at the end. */
  get serverUrl() {
    return connection.serverUrl;
  }
  get baseUrl() {
    return serverUrls.baseUrl();
  }
  get baseUrlImg() {
    return serverUrls.baseUrlImg();
  }
  get apiUrl() {
    return this.baseUrl + this.version;
  }
  get apiImgUrl() {
    return this.baseUrlImg + this.version;
  }
  private get version() {
    return this.embedded ? '' : '/v1.1';
  }

  /** Makes requests go to the new address. `embedded` leaves the version out of their paths until the next change. */
  updateBaseUrl(embedded = false) {
    apiClient.updateBaseUrl(embedded);
  }

  async setMode(mode: ConnectionMode) {
    connection.mode = mode;
    localStorage.setItem('app-mode', mode);
    console.info('Connexion Mode :', mode);
    this.updateBaseUrl();
    for (const tell of this.modeListeners) tell(mode);
  }

  async setServerUrl(address: string) {
    connection.serverUrl = address;
    localStorage.setItem('server-url', address);
    console.info('Server URL:', address);
    this.updateBaseUrl();
  }

  async setSyncUrl(address: string) {
    this.syncUrl = address;
    localStorage.setItem('tcp-address', address);
    await hostBridge?.SetVariable('tcp-address', address);
    console.info('Sync URL:', address);
    this.updateBaseUrl();
  }

  async setEmbeddedServerUrl() {
    this.embedded = true;
    await this.setMode('online');
    await this.setServerUrl(embeddedServerPath);
    this.updateBaseUrl(true);
  }

  addModeListener(listener: ModeListener) {
    this.modeListeners.add(listener);
  }

  removeModeListener(listener: ModeListener) {
    this.modeListeners.delete(listener);
  }
}

let instance: Promise<ConnectionManager> | undefined;

export function getConnectionManager(): Promise<ConnectionManager> {
  instance ??= ConnectionManager.create();
  return instance;
}
