import { gzipSync } from 'node:zlib';
import type { Plugin } from 'vite';

const LIMIT_KB = 300;

/** Fails the build when the JavaScript that a page loads before it shows anything outgrows its limit. */
export function firstDownload({ page }: { page: string }): Plugin {
  return {
    name: 'first-download',
    apply: 'build',
    generateBundle(_options, bundle) {
      const seen = new Set<string>();
      const visit = (fileName: string): number => {
        const chunk = bundle[fileName];
        if (chunk?.type !== 'chunk' || seen.has(fileName)) return 0;
        seen.add(fileName);
        return chunk.imports.reduce((sum, name) => sum + visit(name), gzipSync(chunk.code).length);
      };
      const entries = Object.values(bundle).filter((file) => file.type === 'chunk' && file.isEntry);
      const kilobytes = entries.reduce((sum, entry) => sum + visit(entry.fileName), 0) / 1000;
      const text = `${page}: ${kilobytes.toFixed(0)} kB of JavaScript (gzip) before it shows, limit ${LIMIT_KB} kB`;
      if (kilobytes > LIMIT_KB) this.error(text);
      this.info(text);
    },
  };
}
