import { ProgrammingError } from '../programmingError';

/** Keys that stay on the device. Corvia reads and writes some of them too, because both pages have one origin. */
const localKeys = ['connexion-mode', 'sync-url', 'server-url', 'user', 'last-visited', 'lastVisitedLocal'] as const;

/** Keys that end with the browser tab: the token, and the address and user that it was given for. */
const sessionKeys = ['access-token', 'access-token-owner'] as const;

export type AppStorageKey = (typeof localKeys)[number] | (typeof sessionKeys)[number];

const storageOf = (key: AppStorageKey) => {
  if ((localKeys as readonly string[]).includes(key)) return localStorage;
  return (sessionKeys as readonly string[]).includes(key) ? sessionStorage : undefined;
};

const unknownKey = () => new ProgrammingError("Didn't expect to get here");

/** The texts that the editor keeps in the browser, under a closed list of keys. */
export class AppStorage {
  constructor() {
    // Removes the token that earlier versions left where every later user of the device finds it.
    localStorage.removeItem('access-token');
  }

  get(key: AppStorageKey): string | undefined {
    const storage = storageOf(key);
    if (!storage && localStorage.getItem(key) !== null) throw unknownKey();
    return storage?.getItem(key) ?? undefined;
  }

  /** Stores an undefined value as an empty text: the key stays. */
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
