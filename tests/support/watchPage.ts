import type { Page, Request } from 'playwright-core';

const PATIENCE_MS = 20_000;

/** Follows a page from now on: what it logs as an error, and whether it still waits for something. */
export function watchPage(page: Page) {
  const errors: string[] = [];
  const underWay = new Set<Request>();
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(`${message.text()} (${message.location().url})`);
  });
  page.on('request', (request) => underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));

  /** Asked after some frames, so that what the last answer sets off has begun. */
  async function awaited(): Promise<string | undefined> {
    const isBusy = await page.evaluate(async () => {
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      return [...document.querySelectorAll('[aria-busy=true]')].some((element) => element.checkVisibility());
    });
    return isBusy ? 'the end of a placeholder' : [...underWay][0]?.url();
  }

  async function untilSettled(): Promise<void> {
    const end = performance.now() + PATIENCE_MS;
    for (let missing = await awaited(); missing; missing = await awaited()) {
      if (performance.now() > end) throw new Error(`${page.url()} still waits for ${missing}`);
    }
  }

  return {
    /** Until no request is under way and no placeholder shows. */
    untilSettled,
    /** Those since the last call. */
    takeErrors: () => errors.splice(0),
  };
}
