import { singleFlight } from '../server/singleFlight';
import { appStore } from '../store/appStore';
import { readCredentials, signedInAs } from './credentialStore';
import { enterApp, loginWithPassword } from './session';
import { untilLogout } from './untilLogout';

const executeRetry = singleFlight<string | undefined>();

/**
 * Takes a new token for the user who has signed in before, and gives it; nothing when no password is kept. All who need
 * one at the same time share it.
 */
export const signInAgain = () =>
  executeRetry(async () => {
    const loggedOut = untilLogout();
    const kept = await readCredentials();
    if (!kept) return undefined;
    const { data } = await loginWithPassword(kept.username, kept.password, loggedOut);
    // Who is still signing in may have a shelf to choose first.
    if (appStore.getState().auth.token) enterApp();
    return data.access_token;
  });

/** Signs the user of this page in with a password that he has just typed, since none is kept that the server takes. */
export async function signInAgainWith(password: string): Promise<string> {
  const { data } = await loginWithPassword(signedInAs(), password);
  enterApp();
  return data.access_token;
}

/** The same for what the REST client does not renew by itself; the app goes on with the new token too. */
export async function renewToken(): Promise<string> {
  const token = await signInAgain();
  if (!token) throw new Error("can't renew token : user and password needed");
  return token;
}
