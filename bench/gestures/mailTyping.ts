/*
 * Measures the main thread's work for a key typed in a mail that already holds a large picture,
 * against a bare editable element with the same picture. One padded JPEG buffer feeds both pages:
 * as an uploaded file in the app, as a data URL in the bare page. In both, a click puts the caret
 * in a paragraph below the picture before any key is measured.
 */
import type { Browser } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { drawPhoto } from '../../tests/support/steps/photos';
import { type Figure, ONE_FRAME } from '../figures';
import { measureKeys } from '../meters/measureKeys';
import { signIn } from '../signIn';

const PICTURE_BYTES = 3_000_000;

/** Measures keys typed under a picture of 3 MB, while each of them goes into the mail's draft. */
export async function measureMailTyping(browser: Browser, { url }: RunningServer): Promise<Figure[]> {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 } });
  const page = await context.newPage();
  await page.goto(url);
  await signIn(page);
  const photo = await drawPhoto(page);
  // A JPEG is read up to its end mark, whatever follows.
  const buffer = Buffer.concat([photo.buffer], Math.max(PICTURE_BYTES, photo.buffer.length));
  await page.getByRole('button', { name: 'Envoyer un message' }).click();
  await page.locator('input[accept="image/*"]').setInputFiles({ ...photo, buffer });
  const text = page.getByRole('textbox', { name: 'Texte du message' });
  // The picture must be in the text first, or the keys would be typed into a mail without its
  // weight.
  await text.locator('img').first().waitFor();
  await text.locator('p').last().click();
  const value = await measureKeys(page);

  const bare = await context.newPage();
  const picture = `<img width="700" src="data:image/jpeg;base64,${buffer.toString('base64')}">`;
  await bare.setContent(`<div contenteditable>${picture}<p><br></p></div>`);
  await bare.locator('p').click();
  const name = 'A key in a mail with a picture of 3 MB: main thread, 95th percentile';
  return [{ name, unit: 'ms', value, bareMinimum: await measureKeys(bare), aim: ONE_FRAME }];
}
