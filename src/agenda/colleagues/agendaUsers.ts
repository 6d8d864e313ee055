import type { UserDataRecord } from '../../core/records/user';
import { toArray } from '../../core/server/envelope';
import { fetchUser } from '../../core/users/userRequests';

/** A user whose agenda can be shown. */
export interface UserEntry {
  userUid: string;
  firstName: string;
  lastName: string;
}

export const userEntry = (user?: UserDataRecord | null): UserEntry => ({
  userUid: String(user?.['usr-uid'] ?? ''),
  firstName: user?.['first-name'] ?? '',
  lastName: user?.['last-name'] ?? '',
});

export const entryName = ({ firstName, lastName }: UserEntry) => `${firstName} ${lastName}`.trim();

/** Fetches the user and his colleagues, sorted by name. */
export async function fetchAgendaUsers(usrUid: string): Promise<UserEntry[]> {
  const user = await fetchUser(usrUid, true);
  const colleagues = toArray(user['usr-user-data']).filter((colleague) => String(colleague['usr-uid']) !== usrUid);
  return [user, ...colleagues]
    .map(userEntry)
    .sort((one, other) => entryName(one).toLowerCase().localeCompare(entryName(other).toLowerCase()));
}
