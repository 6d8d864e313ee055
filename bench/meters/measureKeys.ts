import type { Page } from 'playwright-core';
import { meterMainThread, percentile } from './mainThread';

const TEXT = 'Le rayon a ete reimplante la semaine derniere, avec deux facings de plus pour les confitures.';
/** Long enough for the browser to draw what a key changed. */
const REST_MS = 60;

/** Milliseconds of the main thread for one key, at the 95th percentile, in the field that has the focus. */
export async function measureKeys(page: Page): Promise<number> {
  const costOf = await meterMainThread(page, REST_MS);
  const costs: number[] = [];
  for (const key of TEXT) costs.push((await costOf(() => page.keyboard.press(key))).mainThread);
  const isTyped = await page
    .locator(':focus')
    .evaluate(
      (field, text) =>
        (field instanceof HTMLTextAreaElement || field instanceof HTMLInputElement
          ? field.value
          : field.textContent
        )?.includes(text),
      TEXT,
    );
  if (!isTyped) throw new Error('The keys have not reached the field');
  return percentile(0.95, costs);
}
