/*
 * Times how long a list takes to appear after a choice in the menu, and how long the same requests
 * take when replayed without the app. A listener on the page gathers the requests into one array
 * for the whole run. Each round returns to the home page, empties that array, times the tap and
 * then replays what was gathered.
 */
import type { Browser, Request } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { BRISEL, homeBanner, submitBriselSignIn } from '../../tests/support/steps/briselAlone';
import { type Figure, inMilliseconds, median } from '../figures';
import { replay } from '../meters/replay';

const ROUNDS = 7;

/** Measures the time from a tap in the menu of Brisel, opened on its own, to 25 planograms or customers in its list. */
export async function measureBriselAlone(browser: Browser, { url }: RunningServer): Promise<Figure[]> {
  const page = await browser.newPage({ locale: 'fr-FR' });
  const requests: Request[] = [];
  page.on('request', (request) => request.resourceType() === 'xhr' && requests.push(request));
  await page.goto(url + BRISEL);
  await submitBriselSignIn(page);

  async function measure(entry: string, name: string): Promise<Figure> {
    const times: number[] = [];
    const bareTimes: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      await page.getByRole('link', { name: 'Accueil' }).click();
      await homeBanner(page).waitFor();
      // Emptied in place, because the listener keeps pushing into this same array. Doing it after
      // the banner shows leaves out what was requested before then.
      requests.length = 0;
      times.push(
        await inMilliseconds(async () => {
          // The event goes straight to the link, so no time for moving a pointer or checking that
          // the link can be clicked is counted.
          await page.locator(`nav a:has-text("${entry}")`).dispatchEvent('click');
          await page.waitForFunction(() => document.querySelectorAll('main li a').length === 25);
        }),
      );
      bareTimes.push(await replay(requests));
    }
    return { name, unit: 'ms', value: median(times), bareMinimum: median(bareTimes) };
  }

  // The two measurements run one after the other, since they share the page and the array of
  // requests.
  return [
    await measure('Plans', "From Brisel's menu to 25 planograms"),
    await measure('Clients', "From Brisel's menu to 25 customers"),
  ];
}
