import type { Browser, Page } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { type Figure, ONE_FRAME } from '../figures';
import { measureScrollSteps } from '../meters/fingerScroll';
import { meterMainThread, percentile } from '../meters/mainThread';
import { signIn } from '../signIn';

const TAPS = 60;
/** Long enough for the browser to draw what a gesture changed. */
const REST_MS = 60;

/** Milliseconds of the main thread for each tap at a point, and then for each step of a finger that scrolls. */
async function measureGestures(page: Page, at: { x: number; y: number }) {
  const costOf = await meterMainThread(page, REST_MS);
  const taps: number[] = [];
  while (taps.length < TAPS) taps.push((await costOf(() => page.touchscreen.tap(at.x, at.y))).mainThread);
  return { taps, steps: await measureScrollSteps(page, costOf) };
}

/** Opens a page with as many rows of plain text, in which a tap counts up. */
async function openBareTable(beside: Page): Promise<Page> {
  const page = await beside.context().newPage();
  const rows = Array.from(
    { length: 600 },
    (_, index) => `<div style="height:88px">Produit ${index + 1} <b>0</b></div>`,
  );
  await page.setContent(`<body style="margin:0">${rows.join('')}</body>`);
  await page.evaluate(() =>
    addEventListener('click', ({ target }) => {
      const count = (target as Element).querySelector('b');
      count?.replaceChildren(String(Number(count.textContent) + 1));
    }),
  );
  return page;
}

/** Counts facings in the check of 600 lines, and scrolls through it. */
export async function measureStoreCheckTable(browser: Browser, { url }: RunningServer): Promise<Figure[]> {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 }, hasTouch: true, locale: 'fr-FR' });
  const page = await context.newPage();
  await page.goto(url);
  await signIn(page);
  await page.goto(`${url}/collection-4p/1,7010`);
  // Once the previous check's figures are in, nothing covers the table any more.
  await page.getByRole('button', { name: /^Taux DN.*\(/ }).waitFor();
  const box = await page.getByRole('button', { name: 'Augmenter' }).first().boundingBox();
  if (!box) throw new Error('The store check has no line');

  const facings = Number(await page.getByRole('group', { name: 'Facing' }).first().textContent());
  const at = { x: box.x + box.width / 2, y: box.y + box.height / 2 };
  const table = await measureGestures(page, at);
  // If the first line still shows, the gestures have missed it, and cost nothing.
  await page.locator('[aria-rowindex="2"]').waitFor({ state: 'detached' });
  await page.getByTestId('collection-table').evaluate((scroller) => scroller.scrollTo(0, 0));
  await page
    .locator('[aria-rowindex="2"]')
    .getByText(String(facings + TAPS), { exact: true })
    .waitFor();
  const bare = await measureGestures(await openBareTable(page), at);
  const figures = (name: string, gesture: 'taps' | 'steps'): Figure[] =>
    [0.5, 0.95].map((part) => ({
      name: `Store check of 600 lines: ${name}, ${part === 0.5 ? 'median' : '95th percentile'}`,
      unit: 'ms',
      value: percentile(part, table[gesture]),
      bareMinimum: percentile(part, bare[gesture]),
      aim: ONE_FRAME,
    }));
  return [...figures('a tap', 'taps'), ...figures('a scroll step', 'steps')];
}
