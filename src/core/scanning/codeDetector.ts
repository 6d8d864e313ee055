import { BarcodeDetector, type BarcodeFormat, prepareZXingModule, purgeZXingModule } from 'barcode-detector/ponyfill';
import wasmUrl from 'zxing-wasm/reader/zxing_reader.wasm?url';

/** Loads the decoder's file from the app's own server: by default it would come from an outside one. */
const overrides = { locateFile: () => wasmUrl };

const allFormats: BarcodeFormat[] = ['ean_13', 'ean_8', 'upc_a', 'code_128', 'qr_code'];

/** Finds codes in pictures. A large download: import this file only when a camera opens. */
export async function loadCodeDetector(qrOnly: boolean) {
  try {
    await prepareZXingModule({ overrides, fireImmediately: true });
  } catch (failure) {
    // Otherwise the library would remember the failed download, also once the connection is back.
    purgeZXingModule();
    throw failure;
  }
  return new BarcodeDetector({ formats: qrOnly ? ['qr_code'] : allFormats });
}
