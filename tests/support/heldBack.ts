import type { Page, Request } from 'playwright-core';
import { keptBack } from './patience';

/** A promise that the test itself resolves, for an answer that comes only when the test says so. */
export function heldBack() {
  let letGo = () => {};
  const until = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  return { until, letGo };
}

/** Waits until the page has shown what the last answer or tap changes, and sent the requests that follow from it. */
export const untilDrawn = (page: Page) =>
  page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))));

/**
 * Holds the next request whose line, such as "POST /v1.1/note/1?format=json", contains `line`; later ones go on. With
 * `isServed` the server handles it at once and only its answer is held, so that the answer is old when it arrives.
 */
export async function holdNext(page: Page, line: string, { isServed = false } = {}) {
  const sent = heldBack();
  const { until, letGo } = heldBack();
  let held: Request | undefined;
  // The route is never removed: that would switch interception off under other requests.
  await page.route(/\/v1\.1\//, async (route) => {
    const request = route.request();
    const { pathname, search } = new URL(request.url());
    if (held || !`${request.method()} ${pathname}${search}`.includes(line)) return route.fallback();
    held = request;
    keptBack.add(request);
    const response = isServed ? await route.fetch() : undefined;
    sent.letGo();
    await until;
    keptBack.delete(request);
    await (response ? route.fulfill({ response }) : route.continue());
  });
  return {
    /** Resolves once the request is held. */
    sent: sent.until,
    /** Lets the answer through, and ends once the page has shown it. */
    letGo: async () => {
      await sent.until;
      letGo();
      const answer = await held?.response();
      if (!answer?.ok()) throw new Error(`The server answered ${answer?.status()} to ${line}`);
      await answer.finished();
      await untilDrawn(page);
    },
  };
}
