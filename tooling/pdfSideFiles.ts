import { readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const PACKAGE = new URL('../node_modules/pdfjs-dist/', import.meta.url);

/** Decoders of scanned pages, fonts that a document may leave out, and tables of Asian scripts. */
const FOLDERS = ['wasm', 'standard_fonts', 'cmaps'];

/**
 * Ships the files that the PDF engine fetches by name, with licences, where `content/pdf/openPdf.ts` looks for them.
 */
export function pdfSideFiles(): Plugin {
  return {
    name: 'pdf-side-files',
    apply: 'build',
    generateBundle() {
      const { version } = JSON.parse(readFileSync(new URL('package.json', PACKAGE), 'utf8')) as { version: string };
      const paths = FOLDERS.flatMap((folder) =>
        readdirSync(new URL(folder, PACKAGE)).map((name) => `${folder}/${name}`),
      );
      for (const path of paths) {
        const source = readFileSync(new URL(path, PACKAGE));
        this.emitFile({ type: 'asset', fileName: `assets/pdf-${version}/${path}`, source });
      }
    },
  };
}
