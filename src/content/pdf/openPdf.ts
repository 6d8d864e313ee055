// Imports the package's build for older browsers: the web view of a cheap tablet lacks functions that the other calls.
import { GlobalWorkerOptions, getDocument, PDFWorker, version } from 'pdfjs-dist/legacy/build/pdf.mjs';
import workerUrl from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?url';

/** The address of the engine's fonts, character maps and decoders, where `tooling/pdfSideFiles.ts` puts them. */
const SIDE_FILES = import.meta.env.DEV ? '/node_modules/pdfjs-dist' : `/assets/pdf-${version}`;

let sharedWorker: PDFWorker | undefined;

function createPdfWorker(): PDFWorker {
  GlobalWorkerOptions.workerSrc = workerUrl;
  const worker = new PDFWorker();
  // When the worker's script cannot be loaded, the next document tries again.
  worker.promise.catch(() => {
    sharedWorker = undefined;
  });
  return worker;
}

/** Opens a PDF. Destroying the returned task frees the document, and keeps the worker for the next one. */
export function openPdf(data: ArrayBuffer) {
  sharedWorker ??= createPdfWorker();
  return getDocument({
    data,
    worker: sharedWorker,
    wasmUrl: `${SIDE_FILES}/wasm/`,
    standardFontDataUrl: `${SIDE_FILES}/standard_fonts/`,
    cMapUrl: `${SIDE_FILES}/cmaps/`,
    // A device's own substitute for a font that the document does not embed has letters of other widths.
    useSystemFonts: false,
    isEvalSupported: false,
  });
}
