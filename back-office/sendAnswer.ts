import type { IncomingMessage, ServerResponse } from 'node:http';
import { gzipSync } from 'node:zlib';
import type { Answer } from './answers';

/** The size in bytes from which a text is compressed. Shorter bodies fit into one packet anyway. */
const WORTH_COMPRESSING = 1400;

/** The compressed content of files that never change, by their name. */
const compressedFiles = new Map<string, Buffer>();

function compressedFile(name: string, body: string | Uint8Array): Buffer {
  const file = compressedFiles.get(name) ?? gzipSync(body);
  compressedFiles.set(name, file);
  return file;
}

/**
 * Sends an answer, with its text compressed as by a server in use: who tries Corvia over a slow line waits no longer
 * than there. `lastingFile` names a body that never changes, which is compressed only once.
 */
export function sendAnswer(
  request: IncomingMessage,
  response: ServerResponse,
  { status, headers, body = '' }: Answer,
  lastingFile?: string,
): void {
  // A file that a user sent lies on the page's own origin: no browser may take it for one of the app's scripts.
  response.setHeader('X-Content-Type-Options', 'nosniff');
  const isText = /text|json|svg|xml/.test(headers['Content-Type'] ?? '');
  const isUnderstood = String(request.headers['accept-encoding']).includes('gzip');
  if (!isText || !isUnderstood || body.length < WORTH_COMPRESSING) {
    response.writeHead(status, headers).end(body);
    return;
  }
  response
    .writeHead(status, { ...headers, 'Content-Encoding': 'gzip', Vary: 'Accept-Encoding' })
    .end(lastingFile ? compressedFile(lastingFile, body) : gzipSync(body));
}
