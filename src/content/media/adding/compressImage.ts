import { defaultAppConfig } from '../../../core/config/defaultAppConfig';
import { appStore } from '../../../core/store/appStore';
import { extensionOf, pictureTypes } from '../mediaRecord';

/** Encodes a canvas as the content of a picture file. Rejects when the device is out of memory. */
export const canvasToBlob = (canvas: HTMLCanvasElement, type?: string, quality?: number) =>
  new Promise<Blob>((resolve, reject) => {
    const tell = (blob: Blob | null) => (blob ? resolve(blob) : reject(new Error('The picture cannot be encoded')));
    canvas.toBlob(tell, type, quality);
  });

/**
 * Gives a picture such as ".webp" or ".heic" the extension of its new type: with the old one it would never be listed.
 */
function listedName(name: string, mimeType: string): string {
  if (name.includes('.') && pictureTypes.includes(extensionOf(name).toLowerCase())) return name;
  const extension = mimeType === 'image/jpeg' ? 'jpg' : mimeType.replace('image/', '');
  return `${name.replace(/\.[^.]*$/, '')}.${extension}`;
}

/** Prepares a picture for upload: upright, on white, within the configured size, not enlarged. Rejects other files. */
export async function compressImage(file: File): Promise<File> {
  const configured = appStore.getState().user.config.media.mediaCompression;
  const options = { ...defaultAppConfig.media.mediaCompression, ...configured };
  // Decoding rotates the picture as its EXIF data say, so width and height are those that the user saw.
  const picture = await createImageBitmap(file);
  try {
    const { width, height } = picture;
    const scale = Math.min(1, (options.maxWidth ?? width) / width, (options.maxHeight ?? height) / height);
    const canvas = document.createElement('canvas');
    canvas.width = Math.max(1, Math.round(width * scale));
    canvas.height = Math.max(1, Math.round(height * scale));
    const drawing = canvas.getContext('2d');
    if (!drawing) throw new Error('The picture cannot be drawn');
    // JPEG has no transparency: without a white ground, transparent parts would turn black.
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
