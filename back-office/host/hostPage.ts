import { readFile } from 'node:fs/promises';
import { join } from 'node:path';
import { withOwnServerAddress } from '../pages';

/**
 * Shows pages as the native tablet app does: its scripts run before their own code.
 * @param folder the built pages
 * @param nativeHost the built stand-in for that app
 */
export function insideHost(folder: string, nativeHost: string): (html: string) => Promise<string> {
  const files = [join(folder, 'host/OTInterface.js'), join(folder, 'host/orlaXhrRequest.js'), nativeHost];
  return async (html) => {
    const scripts = await Promise.all(files.map((file) => readFile(file, 'utf8')));
    const injected = scripts.map((script) => `<script>${script}</script>`).join('');
    return withOwnServerAddress(html).replace('<head>', () => `<head><meta charset="utf-8">${injected}`);
  };
}
