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

/** Sends a GET, and repeats it when it gets lost. `apiClient` deals with a refusal. */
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
 * Values that stay out of the storage, which anybody at the device can read: a key, and the addresses of reports that
 * open without a sign-in.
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
 * Reads a value that holds for the whole session; undefined when the server has none (404). Never rejects: when it
 * cannot be read, the value that this device last had from this server stays in force, and the user is told.
 * @param read takes the value out of the answer, and throws when there is none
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
