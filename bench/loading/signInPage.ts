import { gzipSync } from 'node:zlib';
import type { Browser, Request } from 'playwright-core';
import type { RunningServer } from '../../back-office/server';
import { type Figure, inMilliseconds, median } from '../figures';
import { replay } from '../meters/replay';
import { signIn } from '../signIn';

const ROUNDS = 7;

/** The requests that the home screen sends once it shows. */
const OF_HOME_SCREEN = /\/(message|customer-interaction|task|collection|order\?|litigation|Proto\.|sector-scores)/;

/** Measures from opening the address to a form that can be used, and from there to the home screen. */
export async function measureSignIn(browser: Browser, { url }: RunningServer): Promise<Figure[]> {
  const rounds = { open: [] as number[], openBare: [] as number[], enter: [] as number[], enterBare: [] as number[] };
  let kilobytes = 0;

  for (let round = 0; round < ROUNDS; round++) {
    const context = await browser.newContext();
    const page = await context.newPage();
    const requests: Request[] = [];
    page.on('request', (request) => requests.push(request));
    // Requests that come later are for the screens behind the sign-in, fetched while the user types.
    let ofPage: Request[] = [];
    page.once('domcontentloaded', () => {
      ofPage = [...requests];
    });

    rounds.open.push(
      await inMilliseconds(async () => {
        await page.goto(url);
        await page.getByTestId('user-login-input').waitFor();
      }),
    );
    requests.length = 0;
    const scripts = await Promise.all(
      ofPage
        .filter((request) => request.resourceType() === 'script')
        .map(async (request) => gzipSync((await (await request.response())?.body()) ?? '').length),
    );
    kilobytes = scripts.reduce((sum, size) => sum + size, 0) / 1000;

    rounds.enter.push(await inMilliseconds(() => signIn(page)));
    const ofSignIn = requests
      .splice(0)
      .filter((request) => request.url().includes('/v1.1/') && !OF_HOME_SCREEN.test(request.url()));
    rounds.openBare.push(await replay(ofPage));
    rounds.enterBare.push(await replay(ofSignIn));
    await context.close();
  }

  return [
    { name: 'JavaScript of the sign-in page (gzip)', unit: 'kB', value: kilobytes, aim: { atMost: 235 } },
    {
      name: 'From the address to a usable form',
      unit: 'ms',
      value: median(rounds.open),
      bareMinimum: median(rounds.openBare),
    },
    {
      name: 'From signing in to the home screen',
      unit: 'ms',
      value: median(rounds.enter),
      bareMinimum: median(rounds.enterBare),
    },
  ];
}
