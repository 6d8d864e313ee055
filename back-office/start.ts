import { fileURLToPath } from 'node:url';
import { startServer } from './server';
import { SAMPLE_PASSWORD } from './sessions';

const port = Number(process.env.PORT ?? 8080);

try {
  const { url, office } = await startServer({ port, folder: fileURLToPath(new URL('../dist', import.meta.url)) });
  // Filled now, so that the first search is as fast as the others.
  for (const kind of ['customer', 'cmr-info']) office.records.all(kind);
  console.log(`
Corvia is at ${url}

Sign in with the password "${SAMPLE_PASSWORD}" as
  demo        one shelf
  rayons      three shelves to choose from
  sansrayon   no shelf: may not work yet
  bloque      locked
`);
} catch (error) {
  if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
  console.error(`Port ${port} is taken. Choose another one: PORT=${port + 1} npm start`);
  process.exitCode = 1;
}
