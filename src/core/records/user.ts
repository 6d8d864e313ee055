/** A shelf: a business division that the user works in. */
export interface ShelfRecord {
  '@rel': 'shelf';
  /** Missing as long as no shelf is selected. */
  'slf-uid'?: number;
  name?: string;
  /** The user may choose this shelf to work on if the value is "1" or absent. */
  'working-shelf'?: string;
}

export const isWorkingShelf = ({ 'working-shelf': working }: ShelfRecord) => !working || working === '1';

export interface UserPositionRecord {
  '@rel': 'user-position';
  uid?: number;
  name?: string;
  /** The business division; where it is missing or empty, `usrdb-uid` tells it. */
  'usrbd-uid'?: number | string;
  'usrdb-uid'?: number | string;
  /** "1" or "true" when the position is gone. */
  delete?: string;
}

/** A user as other records name him. */
export interface UserDataRecord {
  '@rel'?: string;
  'usr-uid': string | number;
  'first-name'?: string;
  'last-name'?: string;
}

type UserRelation = ShelfRecord | UserPositionRecord;

export interface UserRecord {
  'usr-uid': string | number;
  'first-name'?: string;
  'last-name'?: string;
  email?: string;
  /** The name for signing in. Users without one receive no messages. */
  login?: string;
  /** True when the user may create claims. */
  '@can-litigation'?: boolean;
  /** The users whose agendas this user may see; present only when the request asks for them. */
  'usr-user-data'?: UserDataRecord | UserDataRecord[];
  /** The user's shelves and position; one record comes as an object. */
  resource?: UserRelation | UserRelation[];
}
