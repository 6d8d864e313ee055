import { BarcodeDetector, type BarcodeFormat, prepareZXingModule, purgeZXingModule } from 'barcode-detector/ponyfill';
import wasmUrl from 'zxing-wasm/reader/zxing_reader.wasm?url';

/** Left to itself, the decoder would fetch its file from a server outside. */
const overrides = { locateFile: () => wasmUrl };

const allFormats: BarcodeFormat[] = ['ean_13', 'ean_8', 'upc_a', 'code_128', 'qr_code'];

/** Finds codes in pictures. A large download: import this file only when a camera opens. */
export async function loadCodeDetector(qrOnly: boolean) {
  try {
    await prepareZXingModule({ overrides, fireImmediately: true });
  } catch (failure) {
    // It would remember the failed download, also once the connection is back.
    purgeZXingModule();
    throw failure;
  }
  return new BarcodeDetector({ formats: qrOnly ? ['qr_code'] : allFormats });
}
