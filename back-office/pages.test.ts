// @vitest-environment node
import { mkdir, mkdtemp, rm, writeFile } from 'node:fs/promises';
import { request } from 'node:http';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { afterAll, beforeAll, expect, test } from 'vitest';
import { type RunningServer, startServer } from './server';

/**
 * Holds both the served `dist` folder and, beside it, a file that must never be served.
 */
let parent = '';
let server: RunningServer;

beforeAll(async () => {
  parent = await mkdtemp(join(tmpdir(), 'corvia-pages-'));
  await mkdir(join(parent, 'dist/assets'), { recursive: true });
  await writeFile(join(parent, 'secret.js'), 'secret');
  await writeFile(join(parent, 'dist/index.html'), '<html><head><title>Corvia</title></head></html>');
  await writeFile(join(parent, 'dist/assets/main-a1B2c3D4.js'), 'script');
  // Port 0 lets the system choose a free port, so the tests read the address from `server.url`.
  server = await startServer({ port: 0, folder: join(parent, 'dist') });
});
afterAll(async () => {
  // The server stops before its folder is removed.
  await server.close();
  await rm(parent, { recursive: true });
});

/** Sends the path as it is written; `fetch` would resolve its dots. */
function ask(path: string): Promise<{ type?: string; cache?: string; policy?: unknown; text: string }> {
  return new Promise((resolve, reject) => {
    const { hostname, port } = new URL(server.url);
    // Node's `request` does not ask for compression by itself, so `ask` also stands for a client
    // that cannot unpack.
    request({ hostname, port, path }, (response) => {
      let text = '';
      response.on('data', (chunk: Buffer) => {
        text += chunk.toString();
      });
      response.on('end', () => {
        const { 'content-type': type, 'cache-control': cache, 'content-security-policy': policy } = response.headers;
        resolve({ type, cache, policy, text });
      });
    })
      .on('error', reject)
      .end();
  });
}

test('a screen’s address opens the page, which knows its server and runs no other script', async () => {
  // No file has this path, so the index page has to answer. `no-cache` makes the browser check it
  // again before each use.
  const page = await ask('/customer/1001');
  expect(page).toMatchObject({ type: 'text/html; charset=utf-8', cache: 'no-cache' });
  // The policy names the hash of an inline script, without which the browser would block the one
  // inserted into the page.
  expect(page.policy).toMatch(
    /^script-src 'self' 'wasm-unsafe-eval' 'sha256-[^' ]+'; object-src 'none'; base-uri 'self'; /,
  );
  // The script must come first in the head, so that the server's address is stored before any
  // other script can read it.
  expect(page.text).toMatch(/<head><script>.*'server-url', location\.origin.*<\/script><title>/);
});

test('a built file is kept by the browser', async () => {
  // `toEqual` passes over undefined fields but not over a set one, so this also proves that a
  // script carries no content policy.
  expect(await ask('/assets/main-a1B2c3D4.js')).toEqual({
    type: 'text/javascript; charset=utf-8',
    cache: 'public, max-age=31536000, immutable',
    text: 'script',
  });
});

test('a text is sent compressed to a client that can unpack it', async () => {
  const text = 'Corvia '.repeat(1000);
  await writeFile(join(parent, 'dist/assets/long.js'), text);
  const sent = await fetch(`${server.url}/assets/long.js`);
  // `fetch` offers compression and unpacks the text itself, so only the header shows that it was
  // sent packed.
  expect(sent.headers.get('content-encoding')).toBe('gzip');
  expect(await sent.text()).toBe(text);
  expect((await ask('/assets/long.js')).text).toBe(text);
});

// The dots or separators are written plainly or percent-encoded; `%5c` is a backslash, which
// Windows takes as a separator.
test.each(['/../secret.js', '/%2e%2e/secret.js', '/assets/..%2f..%2fsecret.js', '/..%5csecret.js'])(
  'nothing outside the folder is shown: %s',
  async (path) => {
    // Only the content counts: a refusal and the index page would both pass.
    expect((await ask(path)).text).not.toContain('secret');
  },
);
