import type { BrowserContextOptions } from 'playwright-core';
import type { Corvia } from './corvia';

/** A device on which the tablet app has installed its database already. */
export function installedTablet({ url }: Corvia): BrowserContextOptions {
  const localStorage = [{ name: 'native-host', value: JSON.stringify({ database: 'active' }) }];
  return { storageState: { cookies: [], origins: [{ origin: url, localStorage }] } };
}
