import type { UserRecord } from '../records/user';
import { apiClient } from '../server/apiClient';
import { resourceList, toArray } from '../server/envelope';
import { requiredRecord } from '../server/requiredRecord';
import { pathPart } from '../server/urls';

/** Turns the ids of the user's shelves into numbers, because some servers write them as text. */
const withShelfNumbers = (user: UserRecord): UserRecord => ({
  ...user,
  resource: toArray(user.resource).map((related) =>
    related['@rel'] === 'shelf' ? { ...related, 'slf-uid': Number(related['slf-uid']) } : related,
  ),
});

/** @param withUserData adds the users whose agendas this user may see, in `usr-user-data` */
export async function fetchUser(usrUid: number | string, withUserData = false): Promise<UserRecord> {
  const fields = withUserData ? '&fields=+usr-user-data' : '';
  return withShelfNumbers(requiredRecord(await apiClient.apiGet(`user/${pathPart(usrUid)}?format=json${fields}`)));
}

export const fetchUserName = async (usrUid: number | string): Promise<Pick<UserRecord, 'first-name' | 'last-name'>> =>
  requiredRecord(await apiClient.apiGet(`user/${pathPart(usrUid)}?format=json&fields=first-name,last-name`));

/** Everybody's name, login and position: enough to choose among them. */
export const fetchUsers = async (): Promise<UserRecord[]> =>
  resourceList(await apiClient.apiGet('user?fields=first-name,last-name,usr-uid,login&format=json'));

export const fetchAllUsers = async (): Promise<UserRecord[]> =>
  resourceList(await apiClient.apiGet('user?format=json'));
