import type { Browser, Page, Request } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { untilSettled, watchPage } from '../../tests/support/patience';
import { type Aim, type Figure, inMilliseconds, median } from '../figures';
import { signIn } from '../signIn';

const ROUNDS = 3;

/** A page as on a cheap tablet in a shop: 1.6 Mbit/s, 150 ms a round trip, a processor four times slower, no cache. */
async function openInShop(browser: Browser): Promise<Page> {
  const page = await (await browser.newContext({ viewport: { width: 1280, height: 800 } })).newPage();
  const device = await page.context().newCDPSession(page);
  await device.send('Network.enable');
  await device.send('Network.emulateNetworkConditions', {
    offline: false,
    latency: 150,
    downloadThroughput: 200_000,
    uploadThroughput: 100_000,
  });
  await device.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  return page;
}

/** Sends the requests again over the page's line, wave after wave, and draws nothing. */
const bareWaves = (page: Page, waves: Request[][]) =>
  page.evaluate(
    async (waves) => {
      const start = performance.now();
      for (const wave of waves) {
        await Promise.all(
          wave.map(async ({ url, headers }) => (await fetch(url, { headers, cache: 'no-store' })).arrayBuffer()),
        );
      }
      return performance.now() - start;
    },
    waves.map((wave) => wave.map((request) => ({ url: request.url(), headers: request.headers() }))),
  );

const ofType = (requests: Request[], ...types: string[]) =>
  requests.filter((request) => types.includes(request.resourceType()));

/** The scripts fetched since the last call. Those from the cache do not count. */
const countFetchedScripts = (page: Page) =>
  page.evaluate(() => {
    const files = performance.getEntriesByType('resource') as PerformanceResourceTiming[];
    performance.clearResourceTimings();
    return files.filter(({ name, transferSize }) => name.endsWith('.js') && transferSize > 0).length;
  });

interface Step {
  name: string;
  aim: Aim;
  /** How many scripts may come over the line during the step. */
  scripts: number;
  take: (page: Page, url: string) => Promise<unknown>;
  /** Chooses, of all requests of the step, those that nobody could do without. */
  needs: (requests: Request[]) => Request[][];
  /** Runs after the step, and is not measured. */
  afterwards?: (page: Page) => Promise<unknown>;
}

const CUSTOMER = 'a[href="/customer/1001"]';

/** Chooses the requests for data that shows. All of them would raise the bare minimum, more so for a slow screen. */
const data = (shown: RegExp) => (requests: Request[]) => [
  ofType(requests, 'xhr').filter((request) => shown.test(request.url())),
];

const STEPS: Step[] = [
  {
    name: 'address to sign-in form',
    aim: { timesBare: 1.5 },
    scripts: 6,
    take: async (page, url) => {
      await page.goto(url, { waitUntil: 'commit' });
      // Looks at every frame: a locator looks only twice a second after its first tries.
      await page.waitForFunction(() => document.querySelector('[data-testid=user-login-input]') !== null);
    },
    // The page, and the files that it names itself.
    needs: (requests) => [ofType(requests, 'document'), ofType(requests, 'script', 'stylesheet').slice(0, 4)],
    afterwards: async (page) => {
      await signIn(page);
      // Time to read the home screen, in which the everyday screens arrive.
      await page.waitForTimeout(8000);
    },
  },
  {
    name: 'tap on "Clients" to the list',
    aim: { overBare: 400 },
    scripts: 0,
    take: (page) => tapUntil(page, '[data-testid=customers-menu-button]', '#cutomer-list-scroll-top a'),
    needs: data(/\/customer\?/),
    afterwards: async (page) => {
      await page.getByPlaceholder('Rechercher par nom').fill('Noël & Fils');
      await page.waitForTimeout(2000);
    },
  },
  {
    name: 'tap on a customer to his notes',
    aim: { overBare: 400 },
    scripts: 0,
    take: (page) => tapUntil(page, CUSTOMER, '[data-testid=note-summary]'),
    needs: data(/\/(customer\/1001|customer-interaction|note)\?/),
  },
];

/**
 * Taps an element and waits for another. Runs within the page: looking from outside would keep the slow processor busy.
 */
const tapUntil = (page: Page, tapped: string, awaited: string) =>
  page.evaluate(
    async ({ tapped, awaited }) => {
      document.querySelector<HTMLElement>(tapped)?.click();
      do await new Promise(requestAnimationFrame);
      while (!document.querySelector(awaited));
      // The frame that holds the element has yet to be laid out and painted.
      await new Promise((drawn) => setTimeout(drawn));
    },
    { tapped, awaited },
  );

/** The first three steps of a day, each beside the bare requests of its data on the same line. */
export async function measureSlowLine(browser: Browser, { url, office }: RunningServer): Promise<Figure[]> {
  const steps = STEPS.map((step) => ({
    ...step,
    times: [] as number[],
    bareTimes: [] as number[],
    counts: [] as number[],
  }));
  for (let round = 0; round < ROUNDS; round++) {
    const page = await openInShop(browser);
    watchPage(page, office);
    const requests: Request[] = [];
    page.on('request', (request) => requests.push(request));
    for (const { take, needs, afterwards, times, bareTimes, counts } of steps) {
      requests.length = 0;
      await countFetchedScripts(page);
      times.push(await inMilliseconds(() => take(page, url)));
      const needed = needs(requests);
      counts.push(await countFetchedScripts(page));
      // Parts that are out of sight are requested later, and would take the line from the bare requests.
      await page.waitForTimeout(2000);
      await untilSettled(page);
      bareTimes.push(await bareWaves(page, needed));
      await afterwards?.(page);
    }
    await page.context().close();
  }
  return steps.flatMap(({ name, aim, scripts, times, bareTimes, counts }): Figure[] => [
    { name: `In a shop: ${name}`, unit: 'ms', value: median(times), bareMinimum: median(bareTimes), aim },
    { name: `In a shop: ${name}, scripts`, unit: '', value: Math.max(...counts), aim: { atMost: scripts } },
  ]);
}
