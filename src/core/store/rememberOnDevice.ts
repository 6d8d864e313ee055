import { logError } from '../server/envelope';

/** Keeps a text in local storage that is only a convenience: when the storage is full, the app goes on without it. */
export function rememberOnDevice(key: string, text: string): void {
  try {
    localStorage.setItem(key, text);
  } catch (error) {
    logError(error);
  }
}
