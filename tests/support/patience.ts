import type { Locator, Page, Request } from 'playwright-core';
import type { BackOffice } from '../../back-office/backOffice';

/**
 * No journey is ahead of its page, however slow the machine is: before it presses something, follows a link or goes
 * back, it waits until the page has all that it asked for. What a test itself keeps back is not waited for.
 */

/** How long one step may take. The limits of polls and whole tests, in `vitest.config.ts`, go with it. */
const PATIENCE_MS = 60_000;

/** Requests that a test has stopped on their way. */
export const keptBack = new WeakSet<Request>();

/** By watched page, the function that tells what the page still waits for. */
const awaitedBy = new WeakMap<Page, () => Promise<string | undefined>>();

/** Waits until no request is under way and no placeholder shows. A page that nobody watches is taken as it is. */
export async function untilSettled(page: Page): Promise<void> {
  const awaited = awaitedBy.get(page);
  const end = performance.now() + PATIENCE_MS;
  for (let missing = await awaited?.(); missing; missing = await awaited?.()) {
    if (performance.now() > end) throw new Error(`${page.url()} still waits for ${missing}`);
  }
}

/** Follows the requests of a page, for `untilSettled`. Call it before the page's first request. */
export function watchPage(page: Page, office: BackOffice): void {
  const underWay = new Set<Request>();
  page.on('request', (request) => underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));

  // Requests that an earlier test held are left out, because they may be held for good.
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
    // Asked before the look, because an answer that arrives during it may be drawn after it.
    const missed = missing();
    // Looks after some frames, so that what the last answer sets off has begun.
    const look = page.evaluate(async () => {
      for (let frame = 0; frame < 3; frame++) await new Promise(requestAnimationFrame);
      // This task runs when nothing else is left to do: a busy machine draws one screen over many frames.
      await scheduler.postTask(() => {}, { priority: 'background' });
      return [...document.querySelectorAll('[aria-busy=true]')].some((element) => element.checkVisibility());
    });
    const isBusy = await look.catch((reason) => {
      // A page that was reloaded during the look begins anew.
      if (page.isClosed()) throw reason;
      return true;
    });
    // A placeholder does not count while requests are kept back: it may stand for them.
    return missed ?? missing() ?? (isBusy && underWay.size === 0 ? 'the end of a placeholder' : undefined);
  });
}

/** Makes a watched page wait until it has settled before it goes back or is pressed. */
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

/** Changes the pressing methods once for all locators, which share them. */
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
