import type { UserPositionRecord, UserRecord } from '../records/user';
import { childrenByRel } from '../server/envelope';

const isHeld = (position: UserPositionRecord) => !['1', 'true'].includes(String(position.delete));

/** Somebody who can sign in and still holds a position: he may be given a claim, or sent a message. */
export const isAssignableUser = (user: UserRecord): boolean =>
  Boolean(user.login) && childrenByRel<UserPositionRecord>(user, 'user-position').some(isHeld);
