import { isAxiosError } from 'axios';
import { connection } from '../connection/serverUrls';
import { notify } from '../page/notify';
import { apiClient } from '../server/apiClient';
import { logError } from '../server/envelope';
import { failureStatus } from '../server/failureKinds';
import type { ApiResponse } from '../server/httpClient';
import { isLost, untilAnswered } from '../server/untilAnswered';
import { rememberOnDevice } from '../store/rememberOnDevice';
import { translator } from '../translator';

/** Asks until there is an answer, or a refusal, which the client deals with. */
export async function askPatiently(path: string): Promise<ApiResponse> {
  const answer = await untilAnswered(async () => {
    const outcome = await apiClient.apiGet(path, true);
    if (isLost(outcome)) throw outcome;
    return outcome;
  });
  return isAxiosError(answer) ? apiClient.manageErrors(answer) : answer;
}

interface Kept {
  server: string;
  value: unknown;
}

const inMemory = new Map<string, Kept>();

/**
 * Values that stay out of the storage, which any visitor of the device can read: a key, and the addresses of reports that
 * ask nobody who he is.
 */
const unstored = ['google-maps-API-key', 'powerBIUrl'];

function keep(path: string, kept: Kept) {
  inMemory.set(path, kept);
  const text = JSON.stringify(kept, (name, value) => (unstored.includes(name) ? undefined : value));
  rememberOnDevice(`last ${path}`, text);
}

function readStored(path: string): Kept | null {
  try {
    return JSON.parse(localStorage.getItem(`last ${path}`) ?? 'null');
  } catch (error) {
    logError(error);
    return null;
  }
}

function recall(path: string): unknown {
  const kept = inMemory.get(path) ?? readStored(path);
  return kept?.server === connection.serverUrl ? kept.value : undefined;
}

/**
 * What a server says once for the whole session; nothing when it has nothing there (404). Never rejects: while it cannot
 * be read, what this device last had from this server stays in force, and the user is told.
 * @param read throws on an answer that is none
 */
export async function lastingAnswer<T>(path: string, read: (answer: ApiResponse) => T): Promise<T | undefined> {
  const { serverUrl: server } = connection;
  try {
    const value = read(await askPatiently(path));
    keep(path, { server, value });
    return value;
  } catch (failure) {
    if (failureStatus(failure) === 404) {
      keep(path, { server, value: undefined });
      return undefined;
    }
    logError(failure);
    notify('error', translator.t('error-in-params'));
    return recall(path) as T | undefined;
  }
}
