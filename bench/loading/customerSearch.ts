import type { Browser, Page } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { type Figure, median } from '../figures';
import { replay } from '../meters/replay';
import { signIn } from '../signIn';

/** The search box waits this long for another letter. */
const PAUSE_MS = 700;

const WORDS = ['halles', 'march', 'super', 'comptoir', 'panier', 'picerie', 'maison'];

/** Milliseconds from the next letter typed until a full page of new customers has been drawn. */
const untilNewCustomers = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((shown) => {
        const cards = () => [...document.querySelectorAll<HTMLAnchorElement>('#cutomer-list-scroll-top a')];
        const old = new Set(cards());
        let typed = 0;
        addEventListener('input', () => {
          typed = performance.now();
        });
        const observer = new MutationObserver(() => {
          const isNew = typed > 0 && cards().some((card) => !old.has(card));
          if (!isNew || cards().length < 24) return;
          observer.disconnect();
          // The frame that holds them, and the moment after it.
          requestAnimationFrame(() => setTimeout(() => shown(performance.now() - typed)));
        });
        observer.observe(document.body, { childList: true, subtree: true });
      }),
  );

/** From the last letter of a name to the first 24 customers, without the search box's own pause. */
export async function measureCustomerSearch(browser: Browser, { url }: RunningServer): Promise<Figure[]> {
  const page = await browser.newPage();
  await page.goto(url);
  await signIn(page);
  await page.getByTestId('customers-menu-button').click();
  const box = page.getByPlaceholder('Rechercher par nom');
  const times: number[] = [];
  const bareTimes: number[] = [];

  for (const word of WORDS) {
    await box.fill('');
    await box.press('Enter');
    await page.locator('#cutomer-list-scroll-top a').nth(23).waitFor();
    const asked = page.waitForRequest(/customer\?.*name=/);
    await box.pressSequentially(word.slice(0, -1));
    const shown = untilNewCustomers(page);
    await box.press(word.slice(-1));
    times.push((await shown) - PAUSE_MS);
    bareTimes.push(await replay([await asked]));
  }
  return [
    {
      name: 'From the last letter to 24 customers',
      unit: 'ms',
      value: median(times),
      bareMinimum: median(bareTimes),
    },
  ];
}
