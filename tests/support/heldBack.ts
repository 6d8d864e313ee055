import type { Page, Request } from 'playwright-core';
import { keptBack } from './patience';

/** For an answer that comes only when the test says so. */
export function heldBack() {
  let letGo = () => {};
  const until = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  return { until, letGo };
}

/** Until the page has shown what the last answer or tap changes, and sent what it asks for. */
export const untilDrawn = (page: Page) =>
  page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))));

/**
 * Holds the next request whose line, such as "POST /v1.1/note/1?format=json", has this in it; later ones go on. With
 * `isServed` the server answers it at once, and so tells nothing of what is saved while that answer is on its way.
 */
export async function holdNext(page: Page, line: string, { isServed = false } = {}) {
  const sent = heldBack();
  const { until, letGo } = heldBack();
  let held: Request | undefined;
  // The route stays: its end would switch interception off under other requests.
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
    /** Until it is held. */
    sent: sent.until,
    /** Ends once the page has shown the answer. */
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
