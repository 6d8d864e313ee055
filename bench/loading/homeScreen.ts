/*
 * Times how long the home screen shows placeholders after sign-in, while the office holds back its
 * answers. Each round opens a new page, gathers the requests for collections, and afterwards
 * replays them as the bare time. Because of the delay, requests that wait for one another weigh
 * far more than the work of drawing.
 */
import type { Browser, Page, Request } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { submitSignIn } from '../../tests/support/submitSignIn';
import { type Figure, median } from '../figures';
import { replay } from '../meters/replay';

const ROUNDS = 5;
/**
 * Two requests in a row take at least 400 ms, whereas two sent together take about 200 ms.
 */
const HELD_MS = 200;

/** Milliseconds from the home screen's frame until it holds no placeholder. */
const untilFilled = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        let framedAt: number | undefined;
        new MutationObserver(() => {
          const home = document.querySelector('[data-testid=home-screen]');
          if (!home) return;
          // Only the first sighting of the home screen sets the start; later changes keep it.
          framedAt ??= performance.now();
          // The observer goes on running, but a promise settles once, so later calls change
          // nothing.
          if (!home.querySelector('[aria-busy]')) resolve(performance.now() - framedAt);
        }).observe(document.body, { childList: true, subtree: true });
      }),
  );

/** Measures with every answer held back, against the longest chain: the types of store checks, then the checks. */
export async function measureHomeScreen(browser: Browser, { url, office }: RunningServer): Promise<Figure[]> {
  office.delay(/./, HELD_MS);
  const rounds = { filled: [] as number[], bare: [] as number[] };
  for (let round = 0; round < ROUNDS; round++) {
    // A page opened from the browser gets a context of its own, so no sign-in or cache carries
    // over from the round before.
    const page = await browser.newPage({ viewport: { width: 1280, height: 800 } });
    const chain: Request[] = [];
    page.on('request', (request) => request.url().includes('/v1.1/collection') && chain.push(request));
    await page.goto(url);
    // The observer is asked for first and the sign-in runs beside it; waiting for either alone
    // would block the other or miss the start.
    const [filled] = await Promise.all([untilFilled(page), submitSignIn(page)]);
    rounds.filled.push(filled);
    rounds.bare.push(await replay(chain));
    await page.close();
  }
  const [value, bareMinimum] = [median(rounds.filled), median(rounds.bare)];
  return [
    { name: `Home screen filled, answers held ${HELD_MS} ms`, unit: 'ms', value, bareMinimum, aim: { timesBare: 1.5 } },
  ];
}
