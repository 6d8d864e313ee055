import type { Page } from 'playwright-core';

/** An EXIF segment with the one entry "orientation"; 6 says that the camera was held upright. */
const orientationSegment = (orientation: number) =>
  Buffer.from(`ffe100224578696600004d4d002a0000000800010112000300000001000${orientation}000000000000`, 'hex');

interface Photo {
  name?: string;
  width?: number;
  height?: number;
  mimeType?: string;
  /** Adds an EXIF orientation, as `orientationSegment` takes it. Only for a JPEG. */
  orientation?: number;
}

/** A file as a camera gives it, drawn by the page: the left half grainy red, the right half transparent where it can be. */
export async function drawPhoto(page: Page, photo: Photo = {}) {
  const { name = 'rayon.jpg', width = 4000, height = 3000, mimeType = 'image/jpeg', orientation } = photo;
  const dataUrl = await page.evaluate(
    ({ width, height, mimeType }) => {
      const canvas = Object.assign(document.createElement('canvas'), { width, height });
      const drawing = canvas.getContext('2d') as CanvasRenderingContext2D;
      for (let x = 0; x < width / 2; x += 10) {
        for (let y = 0; y < height; y += 10) {
          drawing.fillStyle = `rgb(${200 + ((x * 7 + y * 13) % 55)} 0 0)`;
          drawing.fillRect(x, y, 10, 10);
        }
      }
      return canvas.toDataURL(mimeType);
    },
    { width, height, mimeType },
  );
  const bytes = Buffer.from(dataUrl.slice(dataUrl.indexOf(',') + 1), 'base64');
  const parts = orientation ? [bytes.subarray(0, 2), orientationSegment(orientation), bytes.subarray(2)] : [bytes];
  return { name, mimeType, buffer: Buffer.concat(parts) };
}

/** Chooses a theme in its sheet, which must be open: taps down a branch and selects its end. */
export async function chooseTheme(page: Page, ...branch: string[]) {
  for (const name of branch) await page.getByRole('treeitem', { name }).click();
  await page.getByRole('button', { name: 'Sélectionner' }).click();
  await page.getByRole('tree').waitFor({ state: 'hidden' });
}

/** Chooses a theme in the preview of a photo. */
export async function filePhoto(page: Page, ...branch: string[]) {
  await page.getByRole('dialog', { name: 'Joindre un média' }).getByRole('button', { name: 'Thématique' }).click();
  await chooseTheme(page, ...branch);
}
