import { ProgrammingError } from '../programmingError';

/** The main app reads and writes some of these too: both pages have one origin. */
const localKeys = ['connexion-mode', 'sync-url', 'server-url', 'user', 'last-visited', 'lastVisitedLocal'] as const;

/** A token, and the address and user that it was given for, end with the browser tab. */
const sessionKeys = ['access-token', 'access-token-owner'] as const;

export type AppStorageKey = (typeof localKeys)[number] | (typeof sessionKeys)[number];

const storageOf = (key: AppStorageKey) => {
  if ((localKeys as readonly string[]).includes(key)) return localStorage;
  return (sessionKeys as readonly string[]).includes(key) ? sessionStorage : undefined;
};

const unknownKey = () => new ProgrammingError("Didn't expect to get here");

/** What the editor keeps between two visits: a closed list of texts. */
export class AppStorage {
  constructor() {
    // Earlier versions left the token where every later visitor of the device finds it.
    localStorage.removeItem('access-token');
  }

  get(key: AppStorageKey): string | undefined {
    const storage = storageOf(key);
    if (!storage && localStorage.getItem(key) !== null) throw unknownKey();
    return storage?.getItem(key) ?? undefined;
  }

  /** Nothing is written as the empty text: the key stays. */
  set(key: AppStorageKey, value: string | undefined) {
    const storage = storageOf(key);
    if (!storage) throw unknownKey();
    storage.setItem(key, value ?? '');
  }

  remove(key: AppStorageKey) {
    storageOf(key)?.removeItem(key);
  }
}

export const appStorage = new AppStorage();
