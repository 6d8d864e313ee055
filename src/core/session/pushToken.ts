import { hostBridge } from '../connection/hostBridge';
import { isWindows } from '../page/environment';
import { apiClient } from '../server/apiClient';
import { logError } from '../server/envelope';
import { appStore } from '../store/appStore';
import { setDeviceToken } from '../store/userSlice';

/** Asks the native host for the token by which this device gets push messages. Windows hosts have none. */
export async function registerPushToken(usrUid?: string | number) {
  if (!usrUid || !hostBridge || isWindows()) return;
  const token = await hostBridge.GetFirebaseToken(String(usrUid)).catch(() => undefined);
  if (token) await savePushToken(token);
}

/** Sends the token to the server, and keeps it out of the log. Never rejects: the user only misses notifications. */
export async function savePushToken(token: string) {
  appStore.dispatch(setDeviceToken(token));
  try {
    await apiClient.apiPost('Proto.Device', { token });
    console.info('The device is registered for push messages');
  } catch (error) {
    logError(error);
  }
}
