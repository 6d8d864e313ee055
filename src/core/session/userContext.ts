import { type ConfigOverride, fetchCustomerConfig, getAppConfig, setCustomerConfig } from '../config/appConfig';
import { isNorvaneClient } from '../config/clientMode';
import {
  fetchClientName,
  fetchVariable,
  fetchVariableValue,
  type ServerVariableRecord,
} from '../config/serverVariables';
import { enumService } from '../enums/enumService';
import { loadNorvaneEnums } from '../enums/norvaneEnums';
import { loadProductCatalogs } from '../products/productCatalogs';
import type { ShelfRecord, UserRecord } from '../records/user';
import { childrenByRel } from '../server/envelope';
import { appStore } from '../store/appStore';
import { setClientName, setConfig, setSelectedShelf, setUser, setUsrUid } from '../store/userSlice';
import { fetchUser } from '../users/userRequests';
import { registerPushToken } from './pushToken';

export interface UserContext extends UserRecord {
  'mtl-current-shelf'?: ServerVariableRecord;
}

/**
 * Reads all that belongs to the signed-in user into the store, at the same time. When one of these cannot be read:
 *
 * - user or current shelf: nobody is signed in, and the promise rejects;
 * - configuration, client name, Norvane's tables: `lastingAnswer` says what counts in their place;
 * - catalogues: the screens that miss products say so, and can ask again;
 * - enumerations: each screen reads its own, and the next screen tries again.
 *
 * @param afterLogin false after a replication, which needs no new push token
 */
export async function loadUserContext(afterLogin: boolean): Promise<UserContext> {
  enumService.clear();
  const user = loadUser();
  const currentShelf = fetchVariable('OT.User.current-shelf');
  const config = loadConfig();
  await Promise.allSettled([Promise.all([user, currentShelf]).then(selectShelf), config, loadClientData()]);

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
  const clientName = await fetchClientName();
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

/** Selects the user's current shelf: a single one always, of several the one that the server's variable names. */
function selectShelf([user, variable]: [UserRecord, ServerVariableRecord | undefined]) {
  const shelves = childrenByRel<ShelfRecord>(user, 'shelf');
  const isNamed = shelves.length > 1 && variable && variable.value !== '';
  const chosen = isNamed ? shelves.find((shelf) => Number(shelf['slf-uid']) === Number(variable.value)) : shelves[0];
  if (chosen) appStore.dispatch(setSelectedShelf(chosen));
}
