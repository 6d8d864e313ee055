import { readdirSync, readFileSync } from 'node:fs';
import type { Plugin } from 'vite';

const PACKAGE = new URL('../node_modules/pdfjs-dist/', import.meta.url);

/** The decoders of scanned pages, the fonts that a document may leave out, and the tables of Asian scripts. */
const FOLDERS = ['wasm', 'standard_fonts', 'cmaps'];

/** Ships what the PDF engine fetches by name, licences included, where `content/pdf/openPdf.ts` looks for it. */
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
