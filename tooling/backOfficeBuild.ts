import { fileURLToPath } from 'node:url';
import { defineConfig } from 'vite';

const root = fileURLToPath(new URL('..', import.meta.url));

/** The back office stand-in and the scripts that use it as plain JavaScript, since Node.js 20 runs no TypeScript. */
export default defineConfig({
  root,
  build: {
    ssr: true,
    outDir: 'dist-server',
    emptyOutDir: true,
    copyPublicDir: false,
    target: 'node20',
    rolldownOptions: {
      input: {
        start: `${root}/back-office/start.ts`,
        bench: `${root}/bench/bench.ts`,
        pictures: `${root}/tooling/readmePictures.ts`,
      },
    },
  },
});
