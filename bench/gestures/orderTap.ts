/*
 * Measures taps on the "+" buttons of a large cart, then repeats the same taps on a static copy of
 * that cart. The copy is taken from the app's page after its own taps, so both carts have the same
 * markup and styles. Each tap yields a cost with several members, and the figures at the end pick
 * one member and one percentile from the two lists.
 */
import type { Browser, Page } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { addLargeOrder } from '../../tests/support/steps/largeOrder';
import { type Aim, type Figure, ONE_FRAME } from '../figures';
import { meterMainThread, percentile, type ThreadCost } from '../meters/mainThread';
import { signIn } from '../signIn';

const CASES = 200;
const TAPS = 100;
/** Long enough for the browser to draw what a tap changed. */
const REST_MS = 40;

/** Taps the "+" of the first three lines in turn. */
async function measureTaps(page: Page): Promise<ThreadCost[]> {
  const pluses = page.locator('article [role="group"] > button:last-child');
  // The positions are read once, before the first tap, so the loop measures no layout reads of its
  // own. This relies on the buttons staying where they are while the numbers change.
  const boxes = await Promise.all([0, 1, 2].map((index) => pluses.nth(index).boundingBox()));
  const costOf = await meterMainThread(page, REST_MS);
  const costs: ThreadCost[] = [];
  for (let tap = 0; tap < TAPS; tap += 1) {
    // With 100 taps over three boxes, tap 0 goes to the first line, tap 1 to the second and tap 3
    // to the first again; the first line gets 34 taps, the others 33.
    const box = boxes[tap % boxes.length];
    if (!box) throw new Error('The cart has no "+"');
    costs.push(await costOf(() => page.touchscreen.tap(box.x + box.width / 2, box.y + box.height / 2)));
  }
  return costs;
}

/** Copies the drawn cart into a page without any code, where a tap only counts up the number beside it. */
async function openBareCart(cart: Page): Promise<Page> {
  const html = await cart.evaluate(() => {
    // The rules are copied as text because the new page loads none of the app's style sheets.
    const rules = [...document.styleSheets].flatMap((sheet) => [...sheet.cssRules].map((rule) => rule.cssText));
    return `<style>${rules.join('')}</style>${document.querySelector('main')?.outerHTML}`;
  });
  const page = await cart.context().newPage();
  await page.setContent(html);
  await page.evaluate(() =>
    addEventListener('click', ({ target }) => {
      // A tap may land on an element inside the button, so the button is looked up first; the
      // number is the element just before it. A text of "12" becomes "18".
      const number = (target as Element).closest('button')?.previousElementSibling;
      if (number) number.textContent = String(Number(number.textContent) + 6);
    }),
  );
  return page;
}

/** Measures a tap on "+" in the cart of an order of 200 cases on three deliveries, the draft's write included. */
export async function measureOrderTap(browser: Browser, { url, office }: RunningServer): Promise<Figure[]> {
  const context = await browser.newContext({ viewport: { width: 1280, height: 800 }, hasTouch: true });
  const page = await context.newPage();
  await page.goto(url);
  await signIn(page);
  // The wait starts before the navigation that causes the response, so a quick answer can't slip
  // by.
  const priced = page.waitForResponse(/compute-price/, { timeout: 120_000 });
  await page.goto(url + addLargeOrder(office.records, CASES));
  await priced;
  await page.getByRole('progressbar').first().waitFor({ state: 'detached' });
  const taps = await measureTaps(page);
  await page.getByTestId('order-total').getByText('Provisoire').last().waitFor();
  const bare = await measureTaps(await openBareCart(page));

  const figure = (name: string, kind: keyof ThreadCost, part: number, aim?: Aim): Figure => {
    const value = (costs: ThreadCost[]) =>
      percentile(
        part,
        costs.map((cost) => cost[kind]),
      );
    return {
      name: `"+" in a cart of 200 cases: ${name}`,
      unit: 'ms',
      value: value(taps),
      bareMinimum: value(bare),
      aim,
    };
  };
  return [
    figure('script, median tap', 'script', 0.5),
    figure('main thread, median tap', 'mainThread', 0.5),
    figure('main thread, 95th percentile', 'mainThread', 0.95, ONE_FRAME),
  ];
}
