import type { Page } from 'playwright-core';
import type { Corvia } from './corvia';

/** For an answer that comes only when the test says so. */
export function heldBack() {
  let letGo = () => {};
  const until = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  return { until, letGo };
}

/** The answer to a request whose line, such as "POST /v1.1/note/1?format=json", has this in it. */
async function untilTaken(page: Page, line: string) {
  const answer = await page.waitForResponse((response) => {
    const { pathname, search } = new URL(response.url());
    return `${response.request().method()} ${pathname}${search}`.includes(line);
  });
  await answer.finished();
  await page.evaluate(() => new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn))));
}

/** Holds such requests before the server. What it gives lets them go, and ends once the page has the first answer. */
export function holdRequest({ office }: Corvia, page: Page, line: string) {
  const { until, letGo } = heldBack();
  office.delay(line, until);
  const taken = untilTaken(page, line);
  taken.catch(() => {});
  return () => {
    letGo();
    return taken;
  };
}

/**
 * The same for the answer to the next such request, which `ask` sends: the server gives it at once, and so tells nothing
 * of what is saved while it is on its way.
 */
export async function holdAnswer(page: Page, line: string, ask: () => Promise<unknown>) {
  const [method = '', path = ''] = line.split(' ');
  const served = heldBack();
  const { until, letGo } = heldBack();
  await page.route(
    ({ pathname, search }) => `${pathname}${search}`.includes(path),
    async (route) => {
      if (route.request().method() !== method) return route.fallback();
      const response = await route.fetch();
      served.letGo();
      await until;
      await route.fulfill({ response });
    },
    { times: 1 },
  );
  const taken = untilTaken(page, line);
  taken.catch(() => {});
  await ask();
  await served.until;
  return () => {
    letGo();
    return taken;
  };
}
