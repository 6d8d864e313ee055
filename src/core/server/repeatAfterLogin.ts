import { AxiosHeaders, type AxiosRequestConfig } from 'axios';
import { notify } from '../page/notify';
import { readOwnCredentials } from '../session/credentialStore';
import { signInAgain } from '../session/signInAgain';
import { untilLogout } from '../session/untilLogout';
import { asError } from '../values/asError';
import { type ApiResponse, httpClient } from './httpClient';
import { loseAnswer } from './lateAnswers';
import type { singleFlight } from './singleFlight';

/** A request that was refused because its token had ended. */
interface RefusedRequest {
  message: string;
  config?: AxiosRequestConfig;
}

/** Signs in again with the kept credentials and sends the request once more. `runLogin` lets its callers share a login. */
export async function repeatAfterLogin(
  refused: RefusedRequest,
  runLogin: ReturnType<typeof singleFlight<string>>,
): Promise<ApiResponse> {
  const loggedOut = untilLogout();
  const credentials = await readOwnCredentials();
  if (loggedOut.aborted) return loseAnswer(refused.config);
  if (!credentials) {
    notify('error', refused.message);
    throw refused;
  }
  try {
    const token = await runLogin(() => signInAgain(credentials, loggedOut));
    const headers = AxiosHeaders.from(refused.config?.headers as AxiosHeaders).set('Authorization', `Bearer ${token}`);
    return await httpClient.request({ ...refused.config, headers });
  } catch (failure) {
    if (loggedOut.aborted) return loseAnswer(refused.config);
    notify('error', asError(failure).message);
    throw failure;
  }
}
