import type { BrowserContextOptions } from 'playwright-core';
import type { Corvia } from './corvia';

/** A device whose tablet app has its database already. */
export function installedTablet({ url }: Corvia): BrowserContextOptions {
  const localStorage = [{ name: 'native-host', value: JSON.stringify({ database: 'active' }) }];
  return { storageState: { cookies: [], origins: [{ origin: url, localStorage }] } };
}
