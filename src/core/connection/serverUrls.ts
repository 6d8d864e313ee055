export type ConnectionMode = 'online' | 'offline';

/**
 * How this page reaches its server: all addresses follow from it. Only the connection manager changes it. The storage is
 * read once, since another tab may choose another server there.
 */
export const connection: {
  mode: ConnectionMode;
  /** No slash at the end. Offline it stays, and says whose users and records these are. */
  serverUrl: string;
} = { mode: 'online', serverUrl: '' };

/** Offline the host serves the same API on the page's own origin. */
const root = () => (connection.mode === 'offline' ? '' : connection.serverUrl);

/** Roots without a slash at the end; an empty one means the page's own origin. */
export const serverUrls = { baseUrl: root, baseUrlImg: root };
