import { appStore } from '../store/appStore';
import { authSuccess } from '../store/authSlice';
import { type Credentials, readOwnCredentials } from './credentialStore';
import { loginWithPassword } from './session';
import { untilLogout } from './untilLogout';

/** Takes a new token for the user who is signed in already, and gives it. `loggedOut` was asked for beforehand. */
export async function signInAgain({ username, password }: Credentials, loggedOut: AbortSignal): Promise<string> {
  const { data } = await loginWithPassword(username, password, loggedOut);
  appStore.dispatch(authSuccess(data.access_token));
  return data.access_token;
}

/** The same for what the REST client does not renew by itself; the app goes on with the new token too. */
export async function renewToken(): Promise<string> {
  const loggedOut = untilLogout();
  const credentials = await readOwnCredentials();
  if (!credentials) throw new Error("can't renew token : user and password needed");
  return signInAgain(credentials, loggedOut);
}
