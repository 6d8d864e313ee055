/*
 * Times the app from the choice of a photo to its preview, then times decoding, scaling and
 * encoding the same file directly in the same page. Each run first plants a listener in the page
 * and keeps a handle to two functions: one gives the app's time, the other does the bare work on
 * the file that the listener caught. The bare work starts only after the app's dialog has closed.
 */
import type { Browser, Page } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { drawPhoto } from '../../tests/support/steps/photos';
import { type Figure, median } from '../figures';
import { signIn } from '../signIn';

const RUNS = 7;

/** Milliseconds from the choice of a file to the frame that shows its preview, then for the same work without the app. */
const watchNextChoice = (page: Page) =>
  page.evaluateHandle(() => {
    // Resolves just after the next frame's callbacks, so awaiting it in a loop checks once per
    // frame.
    const frame = () => new Promise((drawn) => requestAnimationFrame(() => setTimeout(drawn)));
    const bare = async (file: File) => {
      const start = performance.now();
      const picture = await createImageBitmap(file);
      // 4000 by 3000 pixels shrink to a quarter on each side, which keeps the 4:3 shape.
      const canvas = Object.assign(document.createElement('canvas'), { width: 1000, height: 750 });
      canvas.getContext('2d')?.drawImage(picture, 0, 0, 1000, 750);
      await new Promise((encoded) => canvas.toBlob(encoded, 'image/jpeg', 0.85));
      picture.close();
      return performance.now() - start;
    };
    const shown = new Promise<{ file: File; time: number }>((resolve) => {
      const choose = async ({ target }: Event) => {
        const file = (target as HTMLInputElement).files?.[0] as File;
        const start = performance.now();
        // As long as there is no image the expression is undefined, so the loop waits both for the
        // dialog's image to exist and for it to finish loading.
        while (!document.querySelector<HTMLImageElement>('[role=dialog] img')?.complete) await frame();
        resolve({ file, time: performance.now() - start });
      };
      // Capturing on the window lets this listener start the clock before handlers further down
      // the page. It serves one choice, so each run needs a new one.
      addEventListener('change', (event) => void choose(event), { capture: true, once: true });
    });
    return { app: async () => (await shown).time, bare: async () => bare((await shown).file) };
  });

/** Measures from choosing a JPEG of 4000 by 3000 pixels to its preview. */
export async function measurePicturePreview(browser: Browser, { url }: RunningServer): Promise<Figure[]> {
  const page = await browser.newPage();
  await page.goto(url);
  await signIn(page);
  await page.goto(`${url}/customer/1002`);
  const photo = await drawPhoto(page);
  const times: number[] = [];
  const bareTimes: number[] = [];
  for (let run = 0; run < RUNS; run++) {
    // The listener must be in place before the file is set, or the change event would pass unseen.
    const watch = await watchNextChoice(page);
    await page.locator('#media-gallery:enabled').setInputFiles(photo);
    times.push(await watch.evaluate(({ app }) => app()));
    await page.getByRole('button', { name: 'Annuler' }).click();
    // If the dialog stayed, the next run would find the old, finished image and report almost no
    // time.
    await page.getByRole('dialog').waitFor({ state: 'detached' });
    bareTimes.push(await watch.evaluate(({ bare }) => bare()));
  }
  const [value, bareMinimum] = [median(times), median(bareTimes)];
  return [{ name: 'A photo of 12 megapixels to its preview', unit: 'ms', value, bareMinimum, aim: { timesBare: 1.5 } }];
}
