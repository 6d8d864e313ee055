import { singleFlight } from '../server/singleFlight';
import { appStore } from '../store/appStore';
import { readCredentials, signedInAs } from './credentialStore';
import { enterApp, loginWithPassword } from './session';
import { untilLogout } from './untilLogout';

const executeRetry = singleFlight<string | undefined>();

/**
 * Signs the user in again with his kept password, and gives the new token; undefined when no password is kept. Callers
 * at the same time share one sign-in.
 */
export const signInAgain = () =>
  executeRetry(async () => {
    const loggedOut = untilLogout();
    const kept = await readCredentials();
    if (!kept) return undefined;
    const { data } = await loginWithPassword(kept.username, kept.password, loggedOut);
    // A user who is still signing in may have a shelf to choose before he enters.
    if (appStore.getState().auth.token) enterApp();
    return data.access_token;
  });

/** Signs this page's user in again with a password that he has just typed, when none is kept that the server takes. */
export async function signInAgainWith(password: string): Promise<string> {
  const { data } = await loginWithPassword(signedInAs(), password);
  enterApp();
  return data.access_token;
}

/** Renews the app's token and gives it, for requests outside `apiClient`. Rejects when no password is kept. */
export async function renewToken(): Promise<string> {
  const token = await signInAgain();
  if (!token) throw new Error("can't renew token : user and password needed");
  return token;
}
