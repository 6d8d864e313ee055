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

/** Everybody to whom one can write, read each time that it becomes wanted. */
export const useMessageRecipients = (isWanted = true) => useRead(isWanted && 'recipients', loadMessageRecipients);

export type MessageRecipients = ReturnType<typeof useMessageRecipients>;
