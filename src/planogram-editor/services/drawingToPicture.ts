import type { ElementSize } from '../../core/page/useElementSize';
import type { PictureSettings } from '../launch/editorConfig';
import type { ModelRect } from '../store/drawingSelectors';

class BitmapExportError extends Error {
  override name = 'BitmapExportError';
}

export function encodeBase64(bytes: Uint8Array): string {
  let binary = '';
  // Converts the bytes in pieces, because a function takes only so many arguments.
  for (let start = 0; start < bytes.length; start += 0x8000) {
    binary += String.fromCharCode(...bytes.subarray(start, start + 0x8000));
  }
  return btoa(binary);
}

const encodeBase64Text = (text: string) => encodeBase64(new TextEncoder().encode(text));

/** The SVG text of the part of a drawing that shows this rectangle. */
function drawingText(surface: Element, rect: ModelRect, leftOut: Element, size: ElementSize): string {
  const copy = surface.cloneNode(true) as Element;
  copy.querySelector(`#${leftOut.id}`)?.remove();
  copy.setAttribute('viewBox', `${rect.x} ${-rect.y - rect.height} ${rect.width} ${rect.height}`);
  copy.setAttribute('width', `${size.width}px`);
  copy.setAttribute('height', `${size.height}px`);
  return new XMLSerializer().serializeToString(copy);
}

function loadImage(address: string): Promise<HTMLImageElement> {
  return new Promise((resolve, reject) => {
    const image = new Image();
    image.crossOrigin = 'anonymous';
    image.onload = () => resolve(image);
    image.onerror = () => reject(new BitmapExportError('error loading hidden image from svg'));
    image.src = address;
  });
}

/** The picture's size in pixels; fractions are dropped. */
export function pictureSize({ width, height }: ModelRect, { pxHeight, pxPerMm }: PictureSettings): ElementSize {
  return pxHeight
    ? { width: Math.floor((pxHeight * width) / height), height: pxHeight }
    : { width: Math.floor(width * pxPerMm), height: Math.floor(height * pxPerMm) };
}

/** Makes a picture of a rectangle of the model, in millimetres, as `surface` shows it, but without `frame`. */
export async function renderSvgToBitmap(
  surface: Element,
  rect: ModelRect,
  frame: Element,
  settings: PictureSettings,
): Promise<Blob> {
  const size = pictureSize(rect, settings);
  const text = drawingText(surface, rect, frame, size);
  const image = await loadImage(`data:image/svg+xml;base64,${encodeBase64Text(text)}`);

  const canvas = document.createElement('canvas');
  Object.assign(canvas, size);
  const context = canvas.getContext('2d');
  if (!context) throw new Error('cannot get canvad 2d context');
  context.fillStyle = settings.backgroundColor;
  context.fillRect(0, 0, size.width, size.height);
  context.drawImage(image, 0, 0, size.width, size.height);
  const picture = await new Promise<Blob | null>((resolve) => {
    canvas.toBlob(resolve, settings.mimeType, settings.quality);
  });
  if (!picture) throw new BitmapExportError('couldnt generate bitmap from canvas');
  return picture;
}
