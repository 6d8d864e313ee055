import { fileToDataUrl } from '../../../core/files/files';
import { notify } from '../../../core/page/notify';
import { runWithOverlay } from '../../../core/page/overlay';
import { logError } from '../../../core/server/envelope';
import { translator } from '../../../core/translator';
import { compressImage } from './compressImage';

export interface CompressedPicture {
  file: File;
  /** The picture as a data address, which shows it before it is saved. */
  dataUrl: string;
}

function told(textKey: string, failure?: unknown): undefined {
  if (failure) logError(failure);
  notify('error', translator.t(textKey));
}

/** Makes a chosen or captured file ready for preview and upload. When that fails, tells the user why. */
export async function compressPickedImage(picked: File | undefined): Promise<CompressedPicture | undefined> {
  if (!picked) return told('error-no-image-added');
  return runWithOverlay(async () => {
    const file = await compressImage(picked).catch((failure) => told('image-compression-error', failure));
    if (!file) return undefined;
    const dataUrl = await fileToDataUrl(file).catch((failure) => told('image-display-error', failure));
    return dataUrl ? { file, dataUrl } : undefined;
  });
}
