import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { extname, join, resolve, sep } from 'node:path';
import { decodeText } from './queries/queryText';
import { sendAnswer } from './sendAnswer';

const CONTENT_TYPES: Record<string, string> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json',
  '.mjs': 'text/javascript; charset=utf-8',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webmanifest': 'application/manifest+json',
  '.woff2': 'font/woff2',
  '.xlf': 'application/xml',
};

const OWN_ADDRESS = "localStorage.getItem('server-url') || localStorage.setItem('server-url', location.origin)";

/** Tells a page that its own origin is the server, so that nobody has to enter an address to try Corvia. */
export function withOwnServerAddress(html: string): string {
  return html.replace('<head>', `<head><script>${OWN_ADDRESS}</script>`);
}

/** Only the app itself may frame its pages: another site could steer the frames inside them. */
const FRAMED_BY_ITSELF = "frame-ancestors 'self'";

/** Lets only the app's files and `OWN_ADDRESS` run as scripts, whatever markup a text smuggles into the page. */
const OWN_SCRIPTS = [
  `script-src 'self' 'wasm-unsafe-eval' 'sha256-${createHash('sha256').update(OWN_ADDRESS).digest('base64')}'`,
  "object-src 'none'",
  "base-uri 'self'",
  FRAMED_BY_ITSELF,
].join('; ');

/**
 * Serves the built pages. A path that names no file is a screen's address and gets the app's page.
 * @param insertHost puts a native host's own scripts into a page, which a policy on scripts would stop
 */
export function servePages(
  folder: string,
  insertHost?: (html: string) => Promise<string>,
): (request: IncomingMessage, response: ServerResponse) => Promise<void> {
  const root = resolve(folder);

  const readAsset = async (path: string): Promise<Buffer | undefined> => {
    const file = join(root, path);
    if (!file.startsWith(root + sep) || file.includes('\0')) return undefined;
    return readFile(file).catch(() => undefined);
  };

  return async (request, response) => {
    const path = decodeText(request.url?.split('?')[0] ?? '/');
    const type = extname(path);
    const asset = type === '' || type === '.html' ? undefined : await readAsset(path);
    if (asset) {
      // The build names these files after their content.
      const isLasting = /-[\w-]{8}\.\w+$/.test(path);
      const headers = {
        'Content-Type': CONTENT_TYPES[type] ?? 'application/octet-stream',
        'Cache-Control': isLasting ? 'public, max-age=31536000, immutable' : 'no-cache',
      };
      return sendAnswer(
        request,
        response,
        { status: 200, headers, body: asset },
        isLasting ? join(root, path) : undefined,
      );
    }
    const page = (type === '.html' ? await readAsset(path) : undefined) ?? (await readAsset('index.html'));
    sendAnswer(request, response, {
      status: page ? 200 : 404,
      headers: {
        'Content-Type': 'text/html; charset=utf-8',
        'Cache-Control': 'no-cache',
        'Content-Security-Policy': insertHost ? FRAMED_BY_ITSELF : OWN_SCRIPTS,
      },
      body: page
        ? await (insertHost ?? withOwnServerAddress)(page.toString())
        : 'Corvia is not built yet: npm run build',
    });
  };
}
