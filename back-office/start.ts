/*
 * Starts two servers over the same built pages and one shared back office, then prints how to sign
 * in.
 */
import { fileURLToPath } from 'node:url';
import { startServer } from './server';
import { SAMPLE_PASSWORD } from './sessions';

const port = Number(process.env.PORT ?? 8080);

const builtPath = (path: string) => fileURLToPath(new URL(path, import.meta.url));
const folder = builtPath('../dist');

try {
  const { url, office } = await startServer({ port, folder });
  // Passing `office` on keeps both servers on the same records; without it the second would create
  // its own.
  const tablet = await startServer({ port: port + 1, office, folder, nativeHost: builtPath('./nativeHost.js') });
  // Filled now, so that the first search is as fast as the others.
  for (const kind of ['customer', 'cmr-info']) office.records.all(kind);
  console.log(`
Corvia is at ${url}

Sign in with the password "${SAMPLE_PASSWORD}" as
  demo        one shelf
  rayons      three shelves to choose from
  sansrayon   no shelf: may not work yet
  bloque      locked

The same inside the native tablet app, with a database of its own: ${tablet.url}
A wrong password there shows an installation that fails.
`);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} or ${port + 1} is taken. Choose others: PORT=${port + 2} npm start`);
  // If only the second port is taken, the first server is already listening and would keep the
  // process alive.
  process.exit(1);
}
