import { defaultAppConfig } from '../../../core/config/defaultAppConfig';
import { appStore } from '../../../core/store/appStore';
import { extensionOf, pictureTypes } from '../mediaRecord';

/** The canvas as the content of a file; it fails when the device is out of memory. */
export const canvasToBlob = (canvas: HTMLCanvasElement, type?: string, quality?: number) =>
  new Promise<Blob>((resolve, reject) => {
    const tell = (blob: Blob | null) => (blob ? resolve(blob) : reject(new Error('The picture cannot be encoded')));
    canvas.toBlob(tell, type, quality);
  });

/** A ".webp" or ".heic" would be stored and never listed: it takes the extension of what it has become. */
function listedName(name: string, mimeType: string): string {
  if (name.includes('.') && pictureTypes.includes(extensionOf(name).toLowerCase())) return name;
  const extension = mimeType === 'image/jpeg' ? 'jpg' : mimeType.replace('image/', '');
  return `${name.replace(/\.[^.]*$/, '')}.${extension}`;
}

/**
 * The picture as it is sent: upright, on white, within the configured size and never enlarged. Rejects for a file that
 * is no picture.
 */
export async function compressImage(file: File): Promise<File> {
  const configured = appStore.getState().user.config.media.mediaCompression;
  const options = { ...defaultAppConfig.media.mediaCompression, ...configured };
  // Decoding turns it as its EXIF data say, so width and height are those that the user saw.
  const picture = await createImageBitmap(file);
  try {
    const { width, height } = picture;
    const scale = Math.min(1, (options.maxWidth ?? width) / width, (options.maxHeight ?? height) / height);
    const canvas = document.createElement('canvas');
    canvas.width = Math.max(1, Math.round(width * scale));
    canvas.height = Math.max(1, Math.round(height * scale));
    const drawing = canvas.getContext('2d');
    if (!drawing) throw new Error('The picture cannot be drawn');
    // JPEG knows no transparency, and would make it black.
    drawing.fillStyle = '#fff';
    drawing.fillRect(0, 0, canvas.width, canvas.height);
    drawing.imageSmoothingQuality = 'medium';
    drawing.drawImage(picture, 0, 0, canvas.width, canvas.height);
    const blob = await canvasToBlob(canvas, options.mimeType, options.quality);
    return new File([blob], listedName(file.name, blob.type), { type: blob.type });
  } finally {
    picture.close();
  }
}
