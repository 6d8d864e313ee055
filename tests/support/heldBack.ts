import type { Page } from 'playwright-core';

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
  const taken = heldBack();
  let isFirst = true;
  // The route stays: its end would switch interception off under other requests.
  await page.route(/\/v1\.1\//, async (route) => {
    const request = route.request();
    const { pathname, search } = new URL(request.url());
    if (!isFirst || !`${request.method()} ${pathname}${search}`.includes(line)) return route.fallback();
    isFirst = false;
    const response = isServed ? await route.fetch() : undefined;
    sent.letGo();
    await until;
    await (response ? route.fulfill({ response }) : route.continue());
    await (await request.response())?.finished();
    taken.letGo();
  });
  return {
    /** Until it is held. */
    sent: sent.until,
    /** Ends once the page has shown the answer. */
    letGo: async () => {
      letGo();
      await taken.until;
      await untilDrawn(page);
    },
  };
}
