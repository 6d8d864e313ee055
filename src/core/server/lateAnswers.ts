import { AxiosError, type AxiosInstance, type AxiosRequestConfig } from 'axios';
import { currentOwner, untilBack } from '../session/owner';
import { untilLogout } from '../session/untilLogout';
import { wordFailure } from './httpFailures';

declare module 'axios' {
  interface AxiosRequestConfig {
    /** For whom it left. */
    sender?: { owner: string; loggedOut: AbortSignal };
  }
}

const isLate = (request?: AxiosRequestConfig) => request?.sender?.loggedOut.aborted;

/**
 * For an answer that comes after its user has signed out. It counts as lost, and only he learns of it, once he is back:
 * until then nothing goes on that waits for it, which would tell the next user, or send more requests in his name.
 */
export async function loseAnswer(request: AxiosRequestConfig = {}): Promise<never> {
  if (request.sender) await untilBack(request.sender.owner);
  const failure = new AxiosError('The user had signed out', AxiosError.ERR_NETWORK, request as never);
  wordFailure(failure);
  throw failure;
}

export function loseLateAnswers(client: AxiosInstance): void {
  client.interceptors.request.use(
    (request) =>
      // Who gives a signal of his own looks after the end himself, as a sign-in does.
      request.signal
        ? request
        : Object.assign(request, { sender: { owner: currentOwner(), loggedOut: untilLogout() } }),
    undefined,
    { synchronous: true },
  );
  client.interceptors.response.use(
    (answer) => (isLate(answer.config) ? loseAnswer(answer.config) : answer),
    (failure) => (isLate(failure.config) ? loseAnswer(failure.config) : Promise.reject(failure)),
  );
}
