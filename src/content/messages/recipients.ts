import { useRead } from '../../core/reading/useRead';
import { isAssignableUser } from '../../core/users/isAssignableUser';
import { fetchUsers } from '../../core/users/userRequests';

/** A user who may receive a mail. */
export interface RecipientOption {
  firstName?: string;
  lastName?: string;
  userUid: string | number;
}

async function loadMessageRecipients(): Promise<RecipientOption[]> {
  return (await fetchUsers())
    .filter(isAssignableUser)
    .map((user) => ({ firstName: user['first-name'], lastName: user['last-name'], userUid: user['usr-uid'] }));
}

/** All users who can receive a mail, read each time `isWanted` becomes true. */
export const useMessageRecipients = (isWanted = true) => useRead(isWanted && 'recipients', loadMessageRecipients);

export type MessageRecipients = ReturnType<typeof useMessageRecipients>;
