// The package's build for older browsers: the web view of a cheap tablet lacks what the other one calls.
import { GlobalWorkerOptions, getDocument, PDFWorker, version } from 'pdfjs-dist/legacy/build/pdf.mjs';
import workerUrl from 'pdfjs-dist/legacy/build/pdf.worker.min.mjs?url';

/** Where `tooling/pdfSideFiles.ts` puts them. */
const SIDE_FILES = import.meta.env.DEV ? '/node_modules/pdfjs-dist' : `/assets/pdf-${version}`;

let sharedWorker: PDFWorker | undefined;

function createPdfWorker(): PDFWorker {
  GlobalWorkerOptions.workerSrc = workerUrl;
  const worker = new PDFWorker();
  // Its script may not have come: the next document tries again.
  worker.promise.catch(() => {
    sharedWorker = undefined;
  });
  return worker;
}

/** Reads a document. Ending the task frees it, and leaves the worker to the next one. */
export function openPdf(data: ArrayBuffer) {
  sharedWorker ??= createPdfWorker();
  return getDocument({
    data,
    worker: sharedWorker,
    wasmUrl: `${SIDE_FILES}/wasm/`,
    standardFontDataUrl: `${SIDE_FILES}/standard_fonts/`,
    cMapUrl: `${SIDE_FILES}/cmaps/`,
    // Whatever a device has in place of a font that the document leaves out has other widths.
    useSystemFonts: false,
    isEvalSupported: false,
  });
}
