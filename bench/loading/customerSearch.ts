import type { Browser, Page } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { type Figure, median } from '../figures';
import { replay } from '../meters/replay';
import { signIn } from '../signIn';

/** How long the search box waits for another letter. */
const PAUSE_MS = 700;

/** The names to search for. Each fills a page with customers of the user's shelf. */
const WORDS = ['halles', 'march', 'super', 'comptoir', 'picerie', 'maison'];

/** Notes the milliseconds from the next letter typed until a full page of new customers has been drawn. */
const watchNextLetter = (page: Page) =>
  page.evaluateHandle(() => {
    const watch = { time: 0 };
    const cards = () => [...document.querySelectorAll('#cutomer-list-scroll-top a')];
    const old = new Set(cards());
    const followFrom = (typed: number) =>
      new MutationObserver((_, observer) => {
        if (cards().length < 24 || cards().every((card) => old.has(card))) return;
        observer.disconnect();
        // The frame that holds them, and the moment after it.
        requestAnimationFrame(() => setTimeout(() => Object.assign(watch, { time: performance.now() - typed })));
      }).observe(document.body, { childList: true, subtree: true });
    addEventListener('input', () => followFrom(performance.now()), { capture: true, once: true });
    return watch;
  });

/** Measures from the last letter of a name to the first 24 customers, without the search box's own pause. */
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
    const watch = await watchNextLetter(page);
    await box.press(word.slice(-1));
    const shown = await page.waitForFunction(({ time }) => time, watch, { polling: 100 });
    times.push((await shown.jsonValue()) - PAUSE_MS);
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
