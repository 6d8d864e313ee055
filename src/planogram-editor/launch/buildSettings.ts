export const briselAppName = 'Brisel';

export const briselAppVersion = 'v0.15.4-ecb7d9f';

export const releaseChannel: string = 'dev';

/** Settings that are fixed when the editor is built, from the environment of the build. */
export const briselBuildSettings = {
  buildMode: import.meta.env.MODE,
  /** "DEBUG" makes a debug build. */
  applicationMode: import.meta.env.VITE_BRISEL_MODE as string | undefined,
  /** The server's address when the page has no `server-url` parameter. */
  defaultServerUrl: import.meta.env.VITE_BRISEL_SERVER_URL as string | undefined,
  /** Replaces the stored user at the start. */
  defaultUser: import.meta.env.VITE_BRISEL_USER as string | undefined,
  /** "true" gives the date filter its form for large screens. */
  fixedAddress: import.meta.env.VITE_BRISEL_FIXED_ADDRESS as string | undefined,
};

export const isDebugBuild = ({ applicationMode, buildMode } = briselBuildSettings) =>
  applicationMode === 'DEBUG' || buildMode === 'development';
