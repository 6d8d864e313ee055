import { type ConfigOverride, fetchCustomerConfig, getAppConfig, setCustomerConfig } from '../config/appConfig';
import { isNorvaneClient } from '../config/clientMode';
import { fetchVariable, fetchVariableValue, type ServerVariableRecord } from '../config/serverVariables';
import { enumService } from '../enums/enumService';
import { loadNorvaneEnums } from '../enums/norvaneEnums';
import { loadProductCatalogs } from '../products/productCatalogs';
import type { ShelfRecord, UserRecord } from '../records/user';
import { childrenByRel, logError } from '../server/envelope';
import { appStore } from '../store/appStore';
import { setClientName, setConfig, setSelectedShelf, setUser, setUsrUid } from '../store/userSlice';
import { fetchUser } from '../users/userRequests';
import { registerPushToken } from './pushToken';

export interface UserContext extends UserRecord {
  'mtl-current-shelf'?: ServerVariableRecord;
}

/**
 * Brings everything that belongs to the signed-in user into the store, all at the same time. Only the user and his
 * current shelf must be readable; whatever else fails keeps what the store had.
 * @param afterLogin false after a replication, which needs no new push token
 */
export async function loadUserContext(afterLogin: boolean): Promise<UserContext> {
  enumService.clear();
  const config = loadConfig();
  const client = loadClientData().catch(logError);
  const currentShelf = fetchVariable('OT.User.current-shelf');
  const user = loadUser();
  const shelf = Promise.all([user, currentShelf]).then(([record, variable]) => {
    const chosen = chooseShelf(childrenByRel<ShelfRecord>(record, 'shelf'), variable);
    if (chosen) appStore.dispatch(setSelectedShelf(chosen));
  });
  await Promise.allSettled([config, client, currentShelf, user, shelf]);

  const record = await user;
  const variable = await currentShelf;
  if (afterLogin && (await config)?.notification?.showModule) void registerPushToken(record['usr-uid']);
  return { ...record, 'mtl-current-shelf': variable };
}

async function loadConfig(): Promise<ConfigOverride | undefined> {
  const override = await fetchCustomerConfig();
  setCustomerConfig(override);
  appStore.dispatch(setConfig(getAppConfig()));
  return override;
}

async function loadClientData() {
  const clientName = (await fetchVariableValue('Client.Name')) ?? '';
  appStore.dispatch(setClientName(clientName));
  await (isNorvaneClient(clientName) ? loadNorvaneEnums() : loadProductCatalogs());
}

async function loadUser(): Promise<UserRecord> {
  const usrUid = await fetchVariableValue('ot.user.usr-uid');
  // Without an id the address would be that of all users.
  if (!usrUid) throw new Error('The server does not say who is signed in');
  appStore.dispatch(setUsrUid(usrUid));
  const user = await fetchUser(usrUid);
  appStore.dispatch(setUser(user));
  return user;
}

/** A single shelf is always the current one; of several the server's variable names it. */
function chooseShelf(shelves: ShelfRecord[], variable?: ServerVariableRecord): ShelfRecord | undefined {
  if (shelves.length < 2 || !variable || variable.value === '') return shelves[0];
  return shelves.find((shelf) => Number(shelf['slf-uid']) === Number(variable.value));
}
