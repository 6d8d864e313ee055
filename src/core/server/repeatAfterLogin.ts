import { AxiosHeaders, type AxiosRequestConfig } from 'axios';
import { notify } from '../page/notify';
import { readCredentials } from '../session/credentialStore';
import { loginWithPassword, untilLogout } from '../session/session';
import { appStore } from '../store/appStore';
import { authSuccess } from '../store/authSlice';
import { type ApiResponse, httpClient } from './httpClient';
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
  const credentials = await readCredentials();
  if (!credentials?.username || !credentials.password) {
    notify('error', refused.message);
    throw refused;
  }
  try {
    const token = await runLogin(async () => {
      const { data } = await loginWithPassword(credentials.username, credentials.password, loggedOut);
      appStore.dispatch(authSuccess(data.access_token));
      return data.access_token;
    });
    const headers = AxiosHeaders.from(refused.config?.headers as AxiosHeaders).set('Authorization', `Bearer ${token}`);
    return await httpClient.request({ ...refused.config, headers });
  } catch (failure) {
    if (loggedOut.aborted) throw refused;
    notify('error', (failure as Error).message);
    throw failure;
  }
}
