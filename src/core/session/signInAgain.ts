import { appStore } from '../store/appStore';
import { authSuccess } from '../store/authSlice';
import type { Credentials } from './credentialStore';
import { loginWithPassword } from './session';

/** Takes a new token for the user who is signed in already, and gives it. `loggedOut` was asked for beforehand. */
export async function signInAgain({ username, password }: Credentials, loggedOut: AbortSignal): Promise<string> {
  const { data } = await loginWithPassword(username, password, loggedOut);
  appStore.dispatch(authSuccess(data.access_token));
  return data.access_token;
}
