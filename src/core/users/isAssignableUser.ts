import type { UserPositionRecord, UserRecord } from '../records/user';
import { childrenByRel } from '../server/envelope';

const isHeld = (position: UserPositionRecord) => !['1', 'true'].includes(String(position.delete));

/** Whether a user can sign in and still holds a position: only then may he be given a claim, or sent a message. */
export const isAssignableUser = (user: UserRecord): boolean =>
  Boolean(user.login) && childrenByRel<UserPositionRecord>(user, 'user-position').some(isHeld);
