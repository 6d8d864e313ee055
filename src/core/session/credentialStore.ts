import { logError } from '../server/envelope';

export interface Credentials {
  username: string;
  password: string;
}

interface SealedCredentials {
  /** Cannot be exported: the browser uses it, and nobody reads it. */
  key: CryptoKey;
  iv: Uint8Array<ArrayBuffer>;
  sealed: ArrayBuffer;
}

/** Only for browsers without encryption or database: forgotten with the page. */
let inMemory: Credentials | null = null;

let lastTask: Promise<unknown> = Promise.resolve();

/** One task, none of which rejects, after the other: so a logout also wins over a login that is still being written. */
function inTurn<T>(task: () => Promise<T>): Promise<T> {
  const result = lastTask.then(task);
  lastTask = result;
  return result;
}

/** What the last successful login used, for signing in again without asking. */
export const readCredentials = (): Promise<Credentials | null> =>
  inTurn(async () => inMemory ?? (await unseal().catch(reportNothing)));

/** Who signed in on this page. All tabs share the kept credentials, and in another one somebody else may have since. */
let ownUsername: string | undefined;

/** For renewing a token: the kept credentials, unless they are somebody else's. */
export async function readOwnCredentials(): Promise<Credentials | null> {
  const kept = await readCredentials();
  return kept?.password && kept.username === ownUsername ? kept : null;
}

export function keepCredentials(credentials: Credentials): Promise<void> {
  ownUsername = credentials.username;
  return inTurn(async () => {
    inMemory = null;
    try {
      await seal(credentials);
    } catch {
      inMemory = credentials;
    }
  });
}

export const forgetCredentials = (): Promise<void> =>
  inTurn(async () => {
    inMemory = null;
    if (globalThis.indexedDB) await withStore('readwrite', (store) => store.delete(entry)).catch(reportNothing);
  });

function reportNothing(error: unknown): null {
  logError(error);
  return null;
}

async function seal(credentials: Credentials) {
  const key = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const iv = crypto.getRandomValues(new Uint8Array(12));
  const text = new TextEncoder().encode(JSON.stringify(credentials));
  const sealed = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, text);
  await withStore('readwrite', (store) => store.put({ key, iv, sealed } satisfies SealedCredentials, entry));
}

async function unseal(): Promise<Credentials | null> {
  if (!globalThis.indexedDB || !globalThis.crypto?.subtle) return null;
  const kept: SealedCredentials | undefined = await withStore('readonly', (store) => store.get(entry));
  if (!kept) return null;
  const text = await crypto.subtle.decrypt({ name: 'AES-GCM', iv: kept.iv }, kept.key, kept.sealed);
  return JSON.parse(new TextDecoder().decode(text));
}

const entry = 'last-login';

async function withStore<T>(mode: IDBTransactionMode, use: (store: IDBObjectStore) => IDBRequest<T>): Promise<T> {
  const opening = indexedDB.open('corvia-session', 1);
  opening.onupgradeneeded = () => opening.result.createObjectStore('credentials');
  const database = await answerOf(opening);
  try {
    return await answerOf(use(database.transaction('credentials', mode).objectStore('credentials')));
  } finally {
    database.close();
  }
}

const answerOf = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });
