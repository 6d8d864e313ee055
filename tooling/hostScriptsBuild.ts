import { fileURLToPath } from 'node:url';
import { defineConfig, type EnvironmentOptions } from 'vite';

const root = fileURLToPath(new URL('..', import.meta.url));

/** Builds a plain script in one file, which a page can run before its own code. */
const script = (name: string, source: string, folder: string): EnvironmentOptions => ({
  consumer: 'client',
  build: {
    outDir: folder,
    emptyOutDir: false,
    copyPublicDir: false,
    rolldownOptions: {
      input: `${root}/${source}`,
      output: { format: 'iife', entryFileNames: `${name}.js` },
    },
  },
});

/** Builds the scripts that the native tablet app injects into the pages, and the stand-in for that app. */
export default defineConfig({
  root,
  environments: {
    bridge: script('OTInterface', 'src/host/bridge.ts', 'dist/host'),
    requestObject: script('orlaXhrRequest', 'src/host/requestObject.ts', 'dist/host'),
    nativeHost: script('nativeHost', 'back-office/host/nativeHost.ts', 'dist-server'),
  },
  builder: {
    buildApp: async ({ build, environments: { client: _page, ssr: _server, ...scripts } }) => {
      for (const environment of Object.values(scripts)) await build(environment);
    },
  },
});
