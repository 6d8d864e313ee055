import type { Locator, Page, Request } from 'playwright-core';
import type { BackOffice } from '../../back-office/backOffice';

/**
 * No journey is ahead of its page, however slow the machine is: before it presses something, follows a link or goes
 * back, it waits until the page has all that it asked for. What a test itself keeps back is not waited for.
 */

/** For one step. The limits of polls and whole tests, in `vitest.config.ts`, go with it. */
const PATIENCE_MS = 60_000;

/** Requests that a test has stopped on their way. */
export const keptBack = new WeakSet<Request>();

/** For each page, what it still waits for. */
const awaitedBy = new WeakMap<Page, () => Promise<string | undefined>>();

/** Until no request is under way and no placeholder shows. A page that nobody watches is taken as it is. */
export async function untilSettled(page: Page): Promise<void> {
  const awaited = awaitedBy.get(page);
  const end = performance.now() + PATIENCE_MS;
  for (let missing = await awaited?.(); missing; missing = await awaited?.()) {
    if (performance.now() > end) throw new Error(`${page.url()} still waits for ${missing}`);
  }
}

/** Before the page's first request. */
export function watchPage(page: Page, office: BackOffice): void {
  const underWay = new Set<Request>();
  page.on('request', (request) => underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));

  // What an earlier test held may be held for good.
  const others = new Set(office.held);
  const isKeptBack = (request: Request) =>
    keptBack.has(request) ||
    [...office.held].some(
      (held) =>
        !others.has(held) &&
        held.method === request.method() &&
        request.url().endsWith(held.query ? `${held.path}?${held.query}` : held.path),
    );

  const missing = () => [...underWay].find((request) => !isKeptBack(request))?.url();

  awaitedBy.set(page, async () => {
    // What arrives during the look may be drawn after it.
    const missed = missing();
    // After some frames, so that what the last answer sets off has begun.
    const look = page.evaluate(async () => {
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      // Comes when nothing else is left to do: a busy machine draws one screen over many frames.
      await scheduler.postTask(() => {}, { priority: 'background' });
      return [...document.querySelectorAll('[aria-busy=true]')].some((element) => element.checkVisibility());
    });
    const isBusy = await look.catch((reason) => {
      // Reloaded meanwhile, it begins anew.
      if (page.isClosed()) throw reason;
      return true;
    });
    // A placeholder may stand for what is kept back.
    return missed ?? missing() ?? (isBusy && underWay.size === 0 ? 'the end of a placeholder' : undefined);
  });
}

/** For a page that is watched. */
export function bePatient(page: Page): void {
  page.setDefaultTimeout(PATIENCE_MS);
  const goBack = page.goBack.bind(page);
  page.goBack = async (options) => {
    await untilSettled(page);
    return goBack(options);
  };
  waitBeforePresses(page.locator('body'));
}

let isWaiting = false;

/** All locators share their methods. */
function waitBeforePresses(locator: Locator): void {
  if (isWaiting) return;
  isWaiting = true;
  const shared: Locator = Object.getPrototypeOf(locator);
  for (const press of ['click', 'dblclick', 'tap', 'press'] as const) {
    const pressNow: (...how: never[]) => Promise<void> = shared[press];
    shared[press] = async function (this: Locator, ...how: never[]) {
      await untilSettled(this.page());
      return pressNow.apply(this, how);
    };
  }
}
