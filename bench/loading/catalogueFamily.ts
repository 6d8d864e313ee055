/*
 * Times the switch from a small product family to one with thousands of cases, up to the frame
 * that shows its first cards. Each round goes back to the small family, taps the large one inside
 * the page, and then sends the request that the tap caused once more to learn the bare cost. The
 * records must be filled before the page opens.
 */
import type { Browser, Page, Request } from 'playwright-core';
import type { Records } from '../../back-office/records';
import type { RunningServer } from '../../back-office/server';
import { type Figure, median } from '../figures';
import { signIn } from '../signIn';

const CASES = 5000;
const ROUNDS = 7;

/** Copies a chocolate and its case until the family "Chocolats" has that many. */
function fillFamily(records: Records) {
  const product = records.find('product', 'BV10040');
  const prdCase = records.find('prd-case', 'BV10040C');
  for (let number = 0; number < CASES; number++) {
    // These members override those of the copied chocolate. Number 7 gives the product X7, named
    // "Tablette 7", and a case X7C that shares the code X7 with it.
    const own = { 'prd-code': `X${number}`, name: `Tablette ${number}` };
    records.add('product', { ...product, ...own });
    records.add('prd-case', { ...prdCase, ...own, 'prdcs-code': `X${number}C` });
  }
}

/** Milliseconds from a tap on the family until the frame that holds its first 50 cards. */
const chooseLargeFamily = (page: Page) =>
  page.getByRole('button', { name: 'Chocolats' }).evaluate(
    (family: HTMLElement) =>
      new Promise<number>((shown) => {
        const tapped = performance.now();
        const observer = new MutationObserver(() => {
          const cards = document.querySelectorAll('article');
          // The former family's cards may still be there when the page changes, so the count alone
          // is not enough: the first card must also bear one of the new names.
          if (cards.length < 50 || !cards[0]?.textContent?.includes('Tablette')) return;
          observer.disconnect();
          // The callback runs before the frame is painted; the timeout inside it moves the reading
          // of the clock past that point.
          requestAnimationFrame(() => setTimeout(() => shown(performance.now() - tapped)));
        });
        // Observing starts before the click, so cards drawn during the click itself are noticed
        // too.
        observer.observe(document.body, { childList: true, subtree: true });
        family.click();
      }),
  );

/** Sends the same request from the same page, and only parses the answer. */
const askBare = (page: Page, request: Request) =>
  page.evaluate(
    async ({ url, headers }) => {
      const start = performance.now();
      // Without "no-store", the browser could answer from its cache and the bare time would leave
      // out the server.
      await (await fetch(url, { headers, cache: 'no-store' })).json();
      return performance.now() - start;
    },
    { url: request.url(), headers: request.headers() },
  );

export async function measureCatalogueFamily(browser: Browser, { url, office }: RunningServer): Promise<Figure[]> {
  fillFamily(office.records);
  const page = await browser.newPage();
  const times: number[] = [];
  const bareTimes: number[] = [];
  await page.goto(url);
  await signIn(page);
  await page.goto(`${url}/products/catalog/2`);
  await page.getByRole('button', { name: 'Catalogue', exact: true }).click();
  for (let round = 0; round < ROUNDS; round++) {
    await page.getByRole('button', { name: /^Confitures/ }).click();
    await page.locator('article', { hasText: 'Confiture' }).first().waitFor();
    // The wait is set up before the tap and awaited only after it, so the request is caught
    // however early it leaves.
    const asked = page.waitForRequest(/prd-case\?/);
    times.push(await chooseLargeFamily(page));
    bareTimes.push(await askBare(page, await asked));
  }
  const [value, bareMinimum] = [median(times), median(bareTimes)];
  return [{ name: 'From a family of 5,000 cases to 50 cards', unit: 'ms', value, bareMinimum, aim: { timesBare: 2 } }];
}
