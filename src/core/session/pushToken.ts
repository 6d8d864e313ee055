import { hostBridge } from '../connection/hostBridge';
import { isWindows } from '../page/environment';
import { apiClient } from '../server/apiClient';
import { logError } from '../server/envelope';
import { appStore } from '../store/appStore';
import { setDeviceToken } from '../store/userSlice';

/** Asks the native host where this device receives its push messages. A Windows host has no such thing. */
export async function registerPushToken(usrUid?: string | number) {
  if (!usrUid || !hostBridge || isWindows()) return;
  const token = await hostBridge.GetFirebaseToken(String(usrUid)).catch(() => undefined);
  if (token) await savePushToken(token);
}

/** Never rejects: without it the user only misses notifications. The token itself stays out of the log. */
export async function savePushToken(token: string) {
  appStore.dispatch(setDeviceToken(token));
  try {
    await apiClient.apiPost('Proto.Device', { token });
    console.info('The device is registered for push messages');
  } catch (error) {
    logError(error);
  }
}
