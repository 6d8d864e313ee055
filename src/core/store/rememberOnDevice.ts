import { logError } from '../server/envelope';

/** Keeps in local storage what is only a convenience. When that is full, everything else goes on. */
export function rememberOnDevice(key: string, text: string): void {
  try {
    localStorage.setItem(key, text);
  } catch (error) {
    logError(error);
  }
}
