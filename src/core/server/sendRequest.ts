import { AxiosError, AxiosHeaders, type AxiosRequestConfig } from 'axios';
import { notify } from '../page/notify';
import { currentOwner, untilBack } from '../session/owner';
import { authorization } from '../session/session';
import { signInAgain } from '../session/signInAgain';
import { untilLogout } from '../session/untilLogout';
import { asError } from '../values/asError';
import { exchange } from './exchange';
import { type ApiResponse, httpClient, type RequestConfig } from './httpClient';
import { wordFailure } from './httpFailures';

/**
 * Sends a request for the present user. An answer that comes after he has signed out counts as lost, and only he learns
 * of it: the promise stays pending until he is back. Code that waits for it would otherwise show it to the next user,
 * or send more requests in his name.
 */
async function forCurrentUser(request: AxiosRequestConfig, ask: () => Promise<ApiResponse>): Promise<ApiResponse> {
  const owner = currentOwner();
  const loggedOut = untilLogout();
  try {
    const answer = await ask();
    if (!loggedOut.aborted) return answer;
  } catch (failure) {
    if (!loggedOut.aborted) throw wordFailure(failure);
  }
  await untilBack(owner);
  throw wordFailure(new AxiosError('The user had signed out', AxiosError.ERR_NETWORK, request as never));
}

export const sendRequest = (request: RequestConfig) => forCurrentUser(request, () => exchange(httpClient, request));

/**
 * Sends a request again after a 401. One that left with an older token takes the token in use; otherwise its user is
 * first signed in again. Fails when no password is kept that the server would take.
 */
export async function sendAgain(refused: AxiosError): Promise<ApiResponse> {
  const loggedOut = untilLogout();
  const request: AxiosRequestConfig = refused.config ?? {};
  const headers = AxiosHeaders.from(refused.config?.headers);
  try {
    return await forCurrentUser(request, async () => {
      if (headers.get('Authorization') === authorization() && !(await signInAgain())) throw refused;
      return exchange(httpClient, { ...request, headers: headers.set('Authorization', authorization()) });
    });
  } catch (failure) {
    if (!loggedOut.aborted) notify('error', asError(failure).message);
    throw failure;
  }
}
